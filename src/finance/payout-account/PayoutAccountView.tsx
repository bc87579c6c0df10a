/*
 * Shows a stored payout account with its status, its details and ways to open the proof or start a
 * change. The wording and colour of the status come from statusTextsOf, and a rejection alters
 * both the explanation and the label of the edit button. The proof is opened through an action
 * that sends the access token along and hands failures to onFailure.
 */
import { phoneErrorText } from '@/core/api/errorText';
import { type PayoutAccount } from '@/core/api/records/payoutAccount';
import { useAction } from '@/core/data/useAction';
import { openProtectedMedia } from '@/core/device/protectedMedia';
import { capitalize, titleCase } from '@/core/format';
import { Button } from '@/ui/button/Button';
import { InfoList, InfoRow } from '@/ui/card/InfoRow';
import { SectionCard } from '@/ui/card/SectionCard';
import { StatusCard } from '@/ui/card/StatusCard';
import { Notice } from '@/ui/form/Notice';

import { statusTextsOf } from './accountStatusTexts';

type PayoutAccountViewProps = {
  account: PayoutAccount;
  accessToken: string;
  /**
   * Only asks for the change; nothing is edited or saved here.
   */
  onEdit: () => void;
  onFailure: (reason: string) => void;
};

export function PayoutAccountView({ account, accessToken, onEdit, onFailure }: PayoutAccountViewProps) {
  // The address alone decides whether the proof can be opened. The row in the list needs the type
  // as well, since it names the kind of document.
  const { verification_document_url: proof, verification_document_type: proofType } = account;
  // The address is an argument because it may be null on the account; the button that runs the
  // action exists only where there is one. A missing or blank document name is replaced by a fixed
  // one.
  const view = useAction(
    (address: string) =>
      openProtectedMedia(address, accessToken, account.verification_document_name || 'payout-account-proof'),
    { explain: phoneErrorText, failure: 'Unable to open the bank proof document.', onFailure },
  );
  const isRejected = account.status === 'rejected';
  const { icon, color, eyebrow, title, body } = statusTextsOf(account);
  // A rejected account shows the reason it was given, and the general body text if there is none.
  // For other statuses a rejection reason is ignored, even if one is still stored. A missing bank
  // name or account type reads "Not provided".
  return (
    <>
      <StatusCard icon={icon} color={color} label={eyebrow} title={title}>
        {(isRejected && account.rejection_reason) || body}
      </StatusCard>
      <SectionCard icon="bank-outline" title="Bank account">
        <InfoList>
          <InfoRow label="Account holder" value={account.account_holder_name} />
          <InfoRow label="Account number" value={account.masked_account_number} />
          <InfoRow label="IFSC code" value={account.ifsc_code} />
          <InfoRow label="Bank" value={account.bank_name || 'Not provided'} />
          <InfoRow label="Account type" value={capitalize(account.account_type ?? 'Not provided')} />
          <InfoRow label="Verification proof" value={proof && proofType ? titleCase(proofType) : 'Not submitted'} />
        </InfoList>
      </SectionCard>
      {proof && (
        <Button tone="outline" icon="file-eye-outline" loading={view.isRunning} onPress={() => view.run(proof)}>
          VIEW SUBMITTED PROOF
        </Button>
      )}
      <Button icon="pencil-outline" onPress={onEdit}>
        {isRejected ? 'CORRECT AND RESUBMIT' : 'CHANGE PAYOUT ACCOUNT'}
      </Button>
      <Notice tone="neutral" icon="shield-lock-outline">
        Kevrando stores the account number encrypted. Only the masked account number is shown after submission.
      </Notice>
    </>
  );
}
