import { StyleSheet, View } from 'react-native';

import { formatMoment } from '@/academy-lifecycle/shared/formatMoment';
import { academyApi } from '@/core/api/academyApi';
import { type OwnershipTransferRequest } from '@/core/api/records/ownershipTransfer';
import { unlessDone } from '@/core/data/unlessDone';
import { useAction } from '@/core/data/useAction';
import { showAlert } from '@/platform/alertDialog';
import { Button } from '@/ui/button/Button';
import { Card } from '@/ui/card/Card';
import { InfoRow } from '@/ui/card/InfoRow';
import { MenuSection } from '@/ui/card/MenuSection';
import { Tag } from '@/ui/card/Tag';
import { type useTopAlert } from '@/ui/overlay/useTopAlert';
import { LabelText } from '@/ui/text/LabelText';
import { Text } from '@/ui/text/Text';
import { colors } from '@/ui/theme/theme';

type PendingTransferProps = {
  request: OwnershipTransferRequest;
  academyId: string;
  academyName: string;
  accessToken: string;
  reload: () => Promise<void>;
  alert: Pick<ReturnType<typeof useTopAlert>, 'show' | 'showError'>;
};

/** A request that Kevrando Support looks into. */
export function PendingTransfer({ request, academyId, academyName, accessToken, reload, alert }: PendingTransferProps) {
  const { recipient_full_name, recipient_email, requested_at, academy_name } = request;
  const cancellation = useAction(
    async () => {
      await unlessDone(academyApi.cancelOwnershipTransferRequest(request.id, accessToken), async () => {
        const requests = await academyApi.listOwnershipTransferRequests(academyId, accessToken);
        return requests.find(({ id, status }) => id === request.id && status === 'cancelled');
      });
      await reload();
    },
    {
      failure: 'The request could not be cancelled.',
      onFailure: (reason) => {
        alert.showError(reason);
        // Support may have answered meanwhile.
        void reload();
      },
      onDone: () => alert.show('The ownership transfer request was cancelled.'),
    },
  );
  const ask = () =>
    showAlert('Cancel transfer request?', `Kevrando Support will stop reviewing the request for ${academy_name}.`, [
      { text: 'Keep request', style: 'cancel' },
      { text: 'Cancel request', style: 'destructive', onPress: () => void cancellation.run() },
    ]);
  return (
    <MenuSection title="TRANSFER REQUEST">
      <Card style={{ borderColor: colors.warning }}>
        <View style={styles.row}>
          <LabelText color="warning">SUPPORT REVIEW</LabelText>
          <Tag tone="warning">UNDER REVIEW</Tag>
        </View>
        <Text look="cardTitle">Transfer request pending</Text>
        <Text look="cardText">
          {`Kevrando Support is verifying the request to transfer ${academyName} to ${recipient_full_name}.`}
        </Text>
        <View>
          <InfoRow label="RECIPIENT" value={`${recipient_full_name} · ${recipient_email}`} />
          <InfoRow label="SUBMITTED" value={formatMoment(requested_at)} />
        </View>
        <Button tone="outline" icon="close-circle-outline" loading={cancellation.isRunning} onPress={ask}>
          CANCEL REQUEST
        </Button>
      </Card>
    </MenuSection>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
