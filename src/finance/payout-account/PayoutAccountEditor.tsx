/*
 * Lets an academy enter or change its payout account and submits it for verification. The values
 * start from payoutAccountFormOf, live in the fields of useEditor, and pass payoutAccountComplaint
 * and then payoutAccountSubmission on their way to the server. A form that keeps the stored number
 * is first compared with the newest account on the server, so the save can fail before anything is
 * written. The account that the server returns goes to onSaved, while failures go to onFailure.
 */
import { type ReactNode } from 'react';

import { ApiError } from '@/core/api/client';
import { payoutAccountApi } from '@/core/api/payoutAccountApi';
import { type PayoutAccount, type PayoutAccountType } from '@/core/api/records/payoutAccount';
import { askToDiscard, useEditor } from '@/core/data/useEditor';
import { useField } from '@/core/data/useFields';
import { Button } from '@/ui/button/Button';
import { CheckRow } from '@/ui/form/CheckRow';
import { ChipField } from '@/ui/form/ChipField';
import { FormCard } from '@/ui/form/FormCard';
import { FormField } from '@/ui/form/FormField';
import { Notice } from '@/ui/form/Notice';
import { AppScreen } from '@/ui/screen/AppScreen';

import { AccountNumberFields } from './AccountNumberFields';
import { statusTextsOf } from './accountStatusTexts';
import {
  keptNumberOf,
  payoutAccountComplaint,
  payoutAccountFormOf,
  payoutAccountSubmission,
} from './payoutAccountForm';
import { ProofField } from './ProofField';

type PayoutAccountEditorProps = {
  header: ReactNode;
  academyId: string;
  accessToken: string;
  /** None where it is the academy's first. */
  account: PayoutAccount | null;
  onCancel: () => void;
  /**
   * Gets a text that is ready to show, not an error object.
   */
  onFailure: (reason: string) => void;
  onSaved: (account: PayoutAccount) => void;
};

/**
 * The values are what is sent as account_type; the labels are only shown.
 */
const accountTypes: { value: PayoutAccountType; label: string }[] = [
  { value: 'savings', label: 'Savings' },
  { value: 'current', label: 'Current' },
];

export function PayoutAccountEditor({
  header,
  academyId,
  accessToken,
  account,
  onCancel,
  onFailure,
  onSaved,
}: PayoutAccountEditorProps) {
  /** The name and the branch of one account must not go out with the number of another. */
  const checkNumber = async () => {
    // The account property is what the screen was opened with, so the present state has to be
    // fetched. Another person may have replaced the number since.
    const newest = await payoutAccountApi.get(academyId, accessToken);
    // Compares masked numbers, as the full one is not at hand. If the proof is gone by now, the
    // newest account yields undefined, which differs from a mask such as "•••• 8765" and stops the
    // save too.
    if (keptNumberOf(newest) === keptNumberOf(account)) return;
    throw new ApiError('The bank account number was changed meanwhile. Press CHANGE and enter it again.', 409);
  };
  const { fields, hasChanged, save, isSaving } = useEditor(payoutAccountFormOf(account), {
    check: payoutAccountComplaint,
    // Needs a form that the check has passed, because payoutAccountSubmission reads the proof
    // without testing for it.
    save: async (form) => {
      // Has to come before the upsert. A kept number is left out of the submission, so the server
      // would join the name and IFSC typed here to whatever number it holds by then. A newly
      // entered number travels with them and needs no comparison.
      if (!form.entersNumber) await checkNumber();
      onSaved(await payoutAccountApi.upsert(academyId, payoutAccountSubmission(form), accessToken));
    },
    failure: 'Unable to save the payout account.',
    onFailure,
  });
  const [accountType, setAccountType] = useField(fields.accountType);
  // Starts unticked even for a stored account, so each opening of the editor asks for the
  // declaration again.
  const [isDeclared, declare] = useField(fields.isDeclared);
  // Null for a first account, which leaves out the second notice below.
  const edit = account && statusTextsOf(account).edit;
  // Without an account the screen is left, which asks by itself.
  const cancel = () => (hasChanged && account ? askToDiscard(onCancel) : onCancel());

  // The form and the submit button share one save. The IFSC field wraps its write so that
  // "decn0004022" is stored as "DECN0004022" while it is typed, and its limit of 11 characters
  // equals the length that the complaint's pattern asks for. Cancelling is blocked during a save.
  return (
    <AppScreen header={header}>
      <Notice icon="bank-outline" title={account ? 'Update payout account' : 'Set up payouts'}>
        Enter the academy bank account and attach proof that an administrator can compare before enabling settlements.
      </Notice>
      {edit && (
        <Notice tone={edit.tone} icon={edit.icon}>
          {edit.text}
        </Notice>
      )}
      <FormCard onSubmit={save}>
        <FormField
          label="Account holder name"
          placeholder="Name as per bank account"
          autoCapitalize="words"
          autoCorrect={false}
          field={fields.holderName}
        />
        <AccountNumberFields fields={fields} account={account} />
        <FormField
          label="IFSC code"
          placeholder="Example: HDFC0001234"
          autoCapitalize="characters"
          autoCorrect={false}
          maxLength={11}
          field={{ ...fields.ifsc, write: (text) => fields.ifsc.write(text.toUpperCase()) }}
        />
        <FormField label="Bank name" placeholder="Optional" autoCapitalize="words" field={fields.bankName} />
        <ChipField label="Account type" choices={accountTypes} chosen={accountType} onChoose={setAccountType} />
        <ProofField type={fields.documentType} proof={fields.proof} />
        <CheckRow checked={isDeclared} onChange={declare}>
          I confirm that this bank account belongs to the academy or its authorized owner and may receive Kevrando
          settlements.
        </CheckRow>
      </FormCard>
      <Button icon="arrow-right" loading={isSaving} onPress={save}>
        SUBMIT FOR VERIFICATION
      </Button>
      <Button tone="ghost" disabled={isSaving} onPress={cancel}>
        CANCEL
      </Button>
    </AppScreen>
  );
}
