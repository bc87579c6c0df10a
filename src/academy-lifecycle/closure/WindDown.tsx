import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { type ClosurePreview, type ClosureRequest } from '@/core/api/records/academyClosure';
import { formatPrice } from '@/core/format';
import { replaceRoute } from '@/core/navigation/routeHelpers';
import { Button } from '@/ui/button/Button';
import { Card } from '@/ui/card/Card';
import { ChecklistRow } from '@/ui/card/ChecklistRow';
import { InfoList, InfoRow } from '@/ui/card/InfoRow';
import { SectionCard } from '@/ui/card/SectionCard';
import { StatusCard } from '@/ui/card/StatusCard';
import { LabelText } from '@/ui/text/LabelText';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

import { CancelClosure } from './CancelClosure';
import { countOpenItems, formatDay } from './closureTexts';

type WindDownProps = {
  request: ClosureRequest;
  preview: ClosurePreview | undefined;
  academyId: string;
  accessToken: string;
  isOwner: boolean;
  onReview: () => void;
  onFailure: (reason: string) => void;
  onCancelled: () => Promise<void>;
};

/** What an academy that closes has yet to bring to an end. */
export function WindDown({ request, preview, isOwner, ...cancellation }: WindDownProps) {
  const router = useRouter();
  const { blockers, financial_balance_minor, ready_to_finalize, last_service_date } = request;
  return (
    <>
      <StatusCard
        color="warning"
        icon="office-building-remove-outline"
        label="WIND-DOWN IN PROGRESS"
        title="The academy is preparing to close"
      >
        {`New enrolments, payments, tournaments and staff invitations are disabled. Existing service can continue until ${formatDay(last_service_date)}.`}
      </StatusCard>
      <View style={styles.tiles}>
        <StatusTile
          label="OPEN ITEMS"
          value={String(countOpenItems(request.blocker_counts ?? preview?.blocker_counts))}
        />
        <StatusTile label="LEDGER BALANCE" value={formatPrice(financial_balance_minor, 'INR', 'always')} />
        <StatusTile label="ADMIN READY" value={ready_to_finalize ? 'YES' : 'NO'} isAccent={ready_to_finalize} />
      </View>
      <SectionCard icon="clipboard-list-outline" title="Closure checklist">
        {blockers.map((blocker, index) => (
          <ChecklistRow key={index} icon="clock-alert-outline" color="warning">
            {blocker}
          </ChecklistRow>
        ))}
        {blockers.length === 0 && (
          <ChecklistRow icon="check-circle-outline">
            All operational and financial checks are clear. Kevrando Admin can now finalize closure.
          </ChecklistRow>
        )}
      </SectionCard>
      <SectionCard icon="text-box-outline" title="Request details">
        <InfoList>
          <InfoRow label="Requested by" value={request.requested_by_name} />
          <InfoRow label="Last service date" value={formatDay(last_service_date)} />
          <InfoRow label="Reason" value={request.reason} />
        </InfoList>
      </SectionCard>
      {isOwner && <CancelClosure closureId={request.id} {...cancellation} />}
      <Button tone="ghost" icon="view-dashboard-outline" onPress={() => replaceRoute(router, '/(coach)/home')}>
        RETURN TO WORKSPACE
      </Button>
    </>
  );
}

type StatusTileProps = { label: string; value: string; isAccent?: boolean };

const StatusTile = ({ label, value, isAccent }: StatusTileProps) => (
  <Card style={styles.tile}>
    <Text look="value" color={isAccent ? 'lime' : 'text'} numberOfLines={1} adjustsFontSizeToFit>
      {value}
    </Text>
    <LabelText color="muted" numberOfLines={2}>
      {label}
    </LabelText>
  </Card>
);

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', gap: spacing.sm },
  tile: { flex: 1, gap: spacing.xs, padding: spacing.md },
});
