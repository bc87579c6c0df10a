import { StyleSheet } from 'react-native';

import { ReasonField } from '@/academy-lifecycle/shared/ReasonField';
import { academyClosureApi } from '@/core/api/academyClosureApi';
import { type ClosurePreview, type ClosureRequest } from '@/core/api/records/academyClosure';
import { parseIsoDate } from '@/core/calendar';
import { hasDetails } from '@/core/data/mergeDetails';
import { unlessDone } from '@/core/data/unlessDone';
import { useEditor } from '@/core/data/useEditor';
import { useEntered, useField } from '@/core/data/useFields';
import { useToday } from '@/core/data/useTime';
import { showAlert } from '@/platform/alertDialog';
import { Button } from '@/ui/button/Button';
import { ChecklistRow } from '@/ui/card/ChecklistRow';
import { SectionCard } from '@/ui/card/SectionCard';
import { StatusCard } from '@/ui/card/StatusCard';
import { Form } from '@/ui/form/Form';
import { FormField } from '@/ui/form/FormField';
import { KevrandoDateInput } from '@/ui/form/KevrandoDateInput';
import { PasswordField } from '@/ui/form/PasswordField';
import { useQuestion } from '@/ui/overlay/useQuestion';
import { Text } from '@/ui/text/Text';

import { closureComplaint, type ClosureForm, closureRequestOf } from './closureForm';

type ClosureRequestFormProps = {
  preview: ClosurePreview;
  /** What it begins with. */
  initial: ClosureForm;
  academyId: string;
  accessToken: string;
  /** A new try: what was wrong with the last one needn't be read any more. */
  onReview: () => void;
  onFailure: (reason: string) => void;
  onRequested: (request: ClosureRequest, sent: ClosureForm) => Promise<void>;
};

export function ClosureRequestForm({
  preview,
  initial,
  academyId,
  accessToken,
  onReview,
  onFailure,
  onRequested,
}: ClosureRequestFormProps) {
  const today = parseIsoDate(useToday());
  const { fields, values, subscribe, save, isSaving } = useEditor(initial, {
    save: async (form) => {
      const wish = closureRequestOf(form);
      const { reason, last_service_date } = wish;
      const request = await unlessDone(academyClosureApi.request(academyId, wish, accessToken), async () => {
        const open = await academyClosureApi.getCurrent(academyId, accessToken);
        return open && hasDetails(open, { reason, last_service_date }) && open;
      });
      await onRequested(request, form);
    },
    failure: 'Unable to start academy closure.',
    onFailure,
    onDone: () =>
      showAlert(
        'Closure process started',
        'New business is now disabled. Existing commitments must be resolved before Kevrando can finalize closure.',
      ),
  });
  const form = { subscribe, values };
  const isReady = useEntered(form, (entered) => closureComplaint(entered, preview) === undefined);
  const [lastServiceDate, setLastServiceDate] = useField(fields.lastServiceDate);

  const question = useQuestion(() => ({
    destructive: true,
    title: 'Start permanent closure?',
    body: 'New business will stop immediately. Existing commitments and financial records must be resolved before Kevrando Admin can permanently close the academy.',
    confirmLabel: 'START CLOSURE',
    onConfirm: save,
  }));
  const review = () => {
    const complaint = closureComplaint(values(), preview);
    if (complaint) onFailure(complaint);
    else {
      onReview();
      question.ask();
    }
  };

  return (
    <>
      <StatusCard color="danger" icon="alert-outline" label="PERMANENT CLOSURE" title={preview.academy_name}>
        This permanently ends academy operations. Your personal Kevrando account remains active.
      </StatusCard>
      <SectionCard icon="timeline-clock-outline" title="What happens first">
        <ChecklistRow icon="cart-off">New enrolments and payment intents stop immediately</ChecklistRow>
        <ChecklistRow icon="calendar-check-outline">
          Existing sessions, refunds, payouts and corrections must be resolved
        </ChecklistRow>
        <ChecklistRow icon="archive-lock-outline">
          Historical attendance, finance and audit records are retained
        </ChecklistRow>
      </SectionCard>
      {preview.request_blockers.length > 0 && (
        <SectionCard icon="alert-circle-outline" title="Action required">
          {preview.request_blockers.map((blocker, index) => (
            <ChecklistRow key={index} icon="clock-alert-outline" color="warning">
              {blocker}
            </ChecklistRow>
          ))}
        </SectionCard>
      )}
      <Form onSubmit={isReady ? review : undefined}>
        <SectionCard icon="text-box-outline" title="Closure details">
          <ReasonField
            label="Reason for closure"
            placeholder="Explain why the academy will permanently close"
            lines={4}
            field={fields.reason}
          />
          <KevrandoDateInput
            label="Last service date"
            value={lastServiceDate}
            onChange={setLastServiceDate}
            minDate={today}
            errorMessages={{ beforeMin: 'The last service date cannot be in the past.' }}
          />
        </SectionCard>
        <SectionCard icon="shield-key-outline" title="Confirm request">
          <FormField
            label={`Type “${preview.academy_name}” to confirm`}
            placeholder={preview.academy_name}
            autoCapitalize="words"
            autoCorrect={false}
            field={fields.name}
          />
          <PasswordField
            label="Current password"
            placeholder="Enter current password"
            autoComplete="current-password"
            field={fields.password}
          />
        </SectionCard>
      </Form>
      <Button icon="clipboard-check-outline" disabled={!isReady} loading={isSaving} onPress={review}>
        REVIEW CLOSURE REQUEST
      </Button>
      <Text look="caption" style={styles.hint}>
        {isReady
          ? 'You will review the closure details before submitting.'
          : 'Complete the reason, service date, academy-name confirmation and current password.'}
      </Text>
      {question.element}
    </>
  );
}

const styles = StyleSheet.create({ hint: { textAlign: 'center' } });
