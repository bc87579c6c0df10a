import { StyleSheet, View } from 'react-native';

import { phoneErrorText } from '@/core/api/errorText';
import { type PayoutAccount } from '@/core/api/records/payoutAccount';
import { useAction } from '@/core/data/useAction';
import { openProtectedMedia } from '@/core/device/protectedMedia';
import { capitalize, titleCase } from '@/core/format';
import { Button } from '@/ui/button/Button';
import { Card } from '@/ui/card/Card';
import { InfoRow } from '@/ui/card/InfoRow';
import { SectionCard } from '@/ui/card/SectionCard';
import { Notice } from '@/ui/form/Notice';
import { Icon } from '@/ui/text/Icon';
import { LabelText } from '@/ui/text/LabelText';
import { Text } from '@/ui/text/Text';
import { colors, radius, spacing } from '@/ui/theme/theme';

import { statusTextsOf } from './accountStatusTexts';

type PayoutAccountViewProps = {
  account: PayoutAccount;
  accessToken: string;
  onEdit: () => void;
  onFailure: (reason: string) => void;
};

export function PayoutAccountView({ account, accessToken, onEdit, onFailure }: PayoutAccountViewProps) {
  const { verification_document_url: proof, verification_document_type: proofType } = account;
  const view = useAction(
    (address: string) =>
      openProtectedMedia(address, accessToken, account.verification_document_name || 'payout-account-proof'),
    { explain: phoneErrorText, failure: 'Unable to open the bank proof document.', onFailure },
  );
  const isRejected = account.status === 'rejected';
  return (
    <>
      <AccountStatusCard account={account} />
      <SectionCard icon="bank-outline" title="Bank account">
        <InfoRow label="Account holder" value={account.account_holder_name} />
        <InfoRow label="Account number" value={account.masked_account_number} />
        <InfoRow label="IFSC code" value={account.ifsc_code} />
        <InfoRow label="Bank" value={account.bank_name || 'Not provided'} />
        <InfoRow label="Account type" value={capitalize(account.account_type)} />
        <InfoRow label="Verification proof" value={proof && proofType ? titleCase(proofType) : 'Not submitted'} />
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

function AccountStatusCard({ account }: { account: PayoutAccount }) {
  const { icon, color, eyebrow, title, body } = statusTextsOf(account);
  return (
    <Card style={[styles.status, { borderColor: colors[color] }]}>
      <View style={[styles.tile, { backgroundColor: `${colors[color]}1A` }]}>
        <Icon name={icon} size={26} color={colors[color]} />
      </View>
      <View style={styles.texts}>
        <LabelText color={color}>{eyebrow}</LabelText>
        <Text look="cardTitle">{title}</Text>
        <Text look="cardText">{(account.status === 'rejected' && account.rejection_reason) || body}</Text>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  status: { flexDirection: 'row', gap: spacing.md, borderWidth: 1 },
  tile: { alignItems: 'center', justifyContent: 'center', width: 48, height: 48, borderRadius: radius.md },
  texts: { flex: 1, gap: spacing.xs },
});
