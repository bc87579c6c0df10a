/*
 * Edits the account number part of the payout form in one of two modes, chosen by the form's
 * entersNumber flag. With the flag off, the stored number is shown with a button to change it;
 * with it on, two hidden-entry fields take the new number and its confirmation. All values live in
 * the form, so its other code sees the same mode and digits. Comparing the two entries is not done
 * here.
 */
import { StyleSheet, View } from 'react-native';

import { type PayoutAccount } from '@/core/api/records/payoutAccount';
import { type Fields, useField } from '@/core/data/useFields';
import { TextButton } from '@/ui/button/TextButton';
import { IconTile } from '@/ui/card/IconTile';
import { ItemRow } from '@/ui/card/ItemRow';
import { FieldLabel } from '@/ui/form/FieldLabel';
import { PasswordField } from '@/ui/form/PasswordField';
import { spacing } from '@/ui/theme/theme';

import { keptNumberOf, type PayoutAccountForm } from './payoutAccountForm';

/**
 * Only the three fields used here are asked for, so the component cannot touch the rest of the
 * form.
 */
type AccountNumberFieldsProps = {
  fields: Pick<Fields<PayoutAccountForm>, 'entersNumber' | 'number' | 'numberAgain'>;
  /** None where the academy has no account yet. */
  account: PayoutAccount | null;
};

/** The stored number, until another one is wanted. That is typed twice. */
export function AccountNumberFields({ fields, account }: AccountNumberFieldsProps) {
  // Undefined when there is no number to keep; the button for going back is then left out.
  const keptNumber = keptNumberOf(account);
  // The mode is a form field and not local state, because the form has to know whether a new
  // number is meant.
  const [entersNumber, enterNumber] = useField(fields.entersNumber);
  if (!entersNumber) {
    return (
      <View style={styles.field}>
        <FieldLabel>Bank account number</FieldLabel>
        <ItemRow
          lead={<IconTile icon="shield-lock-outline" />}
          title={keptNumber}
          subtitle="Existing encrypted account will be retained"
        >
          <TextButton aria-label="Change bank account number" onPress={() => enterNumber(true)}>
            CHANGE
          </TextButton>
        </ItemRow>
      </View>
    );
  }
  // Both entries are emptied before the mode changes back. Otherwise a half-typed number would
  // stay in the form unseen and reappear on the next "CHANGE".
  const keep = () => {
    fields.number.write('');
    fields.numberAgain.write('');
    enterNumber(false);
  };
  // The label says "New" only where an account exists already, since a first number replaces
  // nothing.
  return (
    <>
      <PasswordField
        label={account ? 'New bank account number' : 'Bank account number'}
        subject="account number"
        icon="bank-outline"
        placeholder="Enter account number"
        inputMode="numeric"
        autoComplete="off"
        field={fields.number}
      />
      <PasswordField
        label="Confirm account number"
        subject="confirmed account number"
        icon="bank-outline"
        placeholder="Re-enter account number"
        inputMode="numeric"
        autoComplete="off"
        field={fields.numberAgain}
      />
      {keptNumber !== undefined && (
        <TextButton icon="undo-variant" onPress={keep}>
          {`Keep existing ${keptNumber}`}
        </TextButton>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  field: { gap: spacing.sm },
});
