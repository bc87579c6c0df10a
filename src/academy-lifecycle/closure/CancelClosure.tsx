import { academyClosureApi } from '@/core/api/academyClosureApi';
import { unlessDone } from '@/core/data/unlessDone';
import { useEditor } from '@/core/data/useEditor';
import { showAlert } from '@/platform/alertDialog';
import { Button } from '@/ui/button/Button';
import { SectionCard } from '@/ui/card/SectionCard';
import { Form } from '@/ui/form/Form';
import { FormField } from '@/ui/form/FormField';
import { PasswordField } from '@/ui/form/PasswordField';
import { useQuestion } from '@/ui/overlay/useQuestion';
import { Text } from '@/ui/text/Text';

type CancelClosureProps = {
  closureId: string;
  academyId: string;
  accessToken: string;
  /** A new try: what was wrong with the last one needn't be read any more. */
  onReview: () => void;
  onFailure: (reason: string) => void;
  onCancelled: () => Promise<void>;
};

/** The owner thinks better of it. */
export function CancelClosure({
  closureId,
  academyId,
  accessToken,
  onReview,
  onFailure,
  onCancelled,
}: CancelClosureProps) {
  const { fields, values, save, isSaving } = useEditor(
    { reason: '', password: '' },
    {
      save: async ({ reason, password }) => {
        const body = { current_password: password, reason: reason.trim() };
        await unlessDone(
          academyClosureApi.cancel(academyId, body, accessToken).then(() => true),
          async () => (await academyClosureApi.getRequest(academyId, closureId, accessToken)).status === 'cancelled',
        );
        await onCancelled();
      },
      failure: 'Unable to cancel academy closure.',
      onFailure: (reason) => {
        onFailure(reason);
        // The answer may have got lost, or Kevrando have decided meanwhile.
        void onCancelled();
      },
      onDone: () => showAlert('Closure cancelled', 'The academy is active and can accept new business again.'),
    },
  );
  const question = useQuestion(() => ({
    title: 'Cancel academy closure?',
    body: 'The academy will return to active status and can accept new business again.',
    confirmLabel: 'Keep academy active',
    onConfirm: save,
  }));
  const ask = () => {
    const { reason, password } = values();
    if (reason.trim().length < 3) onFailure('Enter a reason for cancelling the closure process.');
    else if (password.length < 8) onFailure('Enter your current password.');
    else {
      onReview();
      question.ask();
    }
  };
  return (
    <SectionCard icon="close-circle-outline" title="Cancel closure">
      <Text look="cardText">Cancelling restores active status and allows new business again.</Text>
      <Form onSubmit={ask}>
        <FormField
          label="Reason"
          placeholder="Why should closure be cancelled?"
          lines={3}
          autoCapitalize="sentences"
          field={fields.reason}
        />
        <PasswordField
          label="Current password"
          placeholder="Enter current password"
          autoComplete="current-password"
          field={fields.password}
        />
      </Form>
      <Button tone="outline" icon="close-circle-outline" loading={isSaving} onPress={ask}>
        CANCEL CLOSURE PROCESS
      </Button>
      {question.element}
    </SectionCard>
  );
}
