import { Keyboard, StyleSheet, View } from 'react-native';

import { ReasonField } from '@/academy-lifecycle/shared/ReasonField';
import { academyApi } from '@/core/api/academyApi';
import { type OwnershipTransferRequest } from '@/core/api/records/ownershipTransfer';
import { unlessDone } from '@/core/data/unlessDone';
import { useEditor } from '@/core/data/useEditor';
import { useEntered, useField } from '@/core/data/useFields';
import { formatPhone } from '@/core/domain/contacts';
import { Button } from '@/ui/button/Button';
import { Card } from '@/ui/card/Card';
import { InfoRow } from '@/ui/card/InfoRow';
import { MenuSection } from '@/ui/card/MenuSection';
import { Form } from '@/ui/form/Form';
import { FormField } from '@/ui/form/FormField';
import { RadioRow } from '@/ui/form/RadioRow';
import { useQuestion } from '@/ui/overlay/useQuestion';
import { LabelText } from '@/ui/text/LabelText';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

import { emptyTransferForm, hasAsked, isTransferComplete, type TransferForm, transferRequestOf } from './transferForm';

type TransferRequestFormProps = {
  /** While something is in the way, the form doesn't show, and keeps what was entered. */
  isOffered: boolean;
  academyId: string;
  accessToken: string;
  academyName: string;
  /** Those that the owner keeps. */
  otherAcademies: string[];
  /** A new try: what was wrong with the last one needn't be read any more. */
  onReview: () => void;
  onFailure: (reason: string) => void;
  onSent: (request: OwnershipTransferRequest) => void;
};

export function TransferRequestForm({
  isOffered,
  academyId,
  accessToken,
  academyName,
  otherAcademies,
  onReview,
  onFailure,
  onSent,
}: TransferRequestFormProps) {
  const { fields, values, subscribe, save, isSaving } = useEditor(emptyTransferForm, {
    save: async (form) => {
      const wish = transferRequestOf(form);
      const sent = await unlessDone(
        academyApi.createOwnershipTransferRequest(academyId, wish, accessToken),
        async () => {
          const requests = await academyApi.listOwnershipTransferRequests(academyId, accessToken);
          return requests.find((request) => request.status === 'requested' && hasAsked(request, wish));
        },
      );
      onSent(sent);
    },
    failure: 'The request could not be submitted.',
    onFailure,
  });
  const form = { subscribe, values };
  const isComplete = useEntered(form, isTransferComplete);
  const [access, chooseAccess] = useField(fields.access);

  const question = useQuestion((entered: TransferForm) => ({
    showCloseButton: true,
    title: 'Review transfer request',
    body: (
      <View>
        <InfoRow label="ACADEMY" value={academyName} />
        <InfoRow label="RECIPIENT" value={`${entered.name.trim()} · ${entered.email.trim()}`} />
        <InfoRow label="RECIPIENT MOBILE" value={formatPhone(entered.phone.trim())} />
        <InfoRow
          label="YOUR ACCESS"
          color={entered.access === 'remove' ? 'warning' : undefined}
          value={
            entered.access === 'academy_admin' ? 'Remain as academy administrator' : `Remove access to ${academyName}`
          }
        />
        {otherAcademies.length > 0 && (
          <Text look="caption">
            {`${otherAcademies.join(', ')} ${otherAcademies.length === 1 ? 'is' : 'are'} unaffected.`}
          </Text>
        )}
        <Text look="caption">
          Sending this request does not transfer ownership. Kevrando Support must verify it, and the recipient must
          still accept.
        </Text>
      </View>
    ),
    confirmLabel: 'SEND TO SUPPORT',
    cancelLabel: 'EDIT DETAILS',
    onConfirm: save,
  }));
  const review = () => {
    Keyboard.dismiss();
    onReview();
    question.ask(values());
  };

  if (!isOffered) return null;
  return (
    <>
      <Form onSubmit={isComplete ? review : undefined}>
        <MenuSection title="NEW OWNER">
          <Card style={styles.card}>
            <Text look="cardTitle">Recipient details</Text>
            <Text look="caption">Kevrando Support verifies these details before sending an invitation.</Text>
            <FormField
              label="FULL NAME"
              placeholder="Person receiving ownership"
              autoCapitalize="words"
              autoCorrect={false}
              field={fields.name}
            />
            <FormField
              label="EMAIL"
              placeholder="name@example.com"
              inputMode="email"
              autoCapitalize="none"
              autoCorrect={false}
              field={fields.email}
            />
            <FormField label="MOBILE" placeholder="+91 98765 43210" inputMode="tel" field={fields.phone} />
          </Card>
        </MenuSection>
        <MenuSection title="AFTER TRANSFER">
          <Card style={styles.card}>
            <View role="radiogroup" aria-label="Your academy access" style={styles.choices}>
              <LabelText>YOUR ACADEMY ACCESS</LabelText>
              <Text look="caption">Choose one. No option is selected automatically.</Text>
              <RadioRow
                title="Remove my access"
                tone="warning"
                checked={access === 'remove'}
                onChoose={() => chooseAccess('remove')}
              >
                {`You will no longer access ${academyName}.`}
              </RadioRow>
              <RadioRow
                title="Keep me as academy admin"
                checked={access === 'academy_admin'}
                onChoose={() => chooseAccess('academy_admin')}
              >
                You keep operational access without ownership or payout authority.
              </RadioRow>
            </View>
            <ReasonField
              label="REASON FOR TRANSFER"
              placeholder="Explain why ownership should be transferred"
              lines={5}
              field={fields.reason}
            />
            <Button icon="clipboard-check-outline" disabled={!isComplete} loading={isSaving} onPress={review}>
              REVIEW TRANSFER REQUEST
            </Button>
            <Text look="caption" style={styles.hint}>
              {isComplete
                ? 'Nothing changes until Support verifies the request and the recipient accepts.'
                : 'Complete the recipient details, choose your access, and enter a reason of at least 10 characters.'}
            </Text>
          </Card>
        </MenuSection>
      </Form>
      {question.element}
    </>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  choices: { gap: spacing.sm },
  hint: { textAlign: 'center' },
});
