import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { formatMoment } from '@/academy-lifecycle/shared/formatMoment';
import { ApiError } from '@/core/api/client';
import { phoneErrorText } from '@/core/api/errorText';
import { type OwnershipTransfer } from '@/core/api/records/ownershipTransfer';
import { useAction } from '@/core/data/useAction';
import { formatPhone } from '@/core/domain/contacts';
import { joinTexts } from '@/core/format';
import { openRoute, replaceRoute } from '@/core/navigation/routeHelpers';
import { useSessionChange } from '@/core/navigation/useSessionChange';
import { isActive } from '@/core/session/buildSession';
import { openAcademy } from '@/core/session/openAcademy';
import { Button } from '@/ui/button/Button';
import { Card } from '@/ui/card/Card';
import { IconTile } from '@/ui/card/IconTile';
import { IconInfo, InfoList } from '@/ui/card/InfoRow';
import { ItemRow } from '@/ui/card/ItemRow';
import { SectionCard } from '@/ui/card/SectionCard';
import { Tag } from '@/ui/card/Tag';
import { Icon } from '@/ui/text/Icon';
import { LabelText } from '@/ui/text/LabelText';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { ActionUnavailable } from './ActionUnavailable';
import { recommendationOf, recordTextsOf, staysAsAdmin } from './transferTexts';

export function TransferRecord({ transfer }: { transfer: OwnershipTransfer }) {
  const { icon, color, title, body, badge } = recordTextsOf(transfer);
  const { completed_at, cancelled_at, display_status } = transfer;
  return (
    <>
      <Card style={styles.card}>
        <View style={styles.row}>
          <LabelText style={styles.label}>TRANSFER STATUS</LabelText>
          <Tag tone={badge.tone}>{badge.label}</Tag>
        </View>
        <ItemRow lead={<IconTile icon={icon} color={color} />} title={title} subtitle={transfer.academy_name} />
        <Text look="cardText">{transfer.outcome_reason ?? body}</Text>
      </Card>
      <SectionCard icon="account-arrow-right-outline" title="TRANSFER DETAILS">
        <LabelText>OWNERSHIP HANDOVER</LabelText>
        <ItemRow label="FROM" title={<Text look="cardTitle">{transfer.previous_owner_name}</Text>} />
        <Icon name="arrow-down" size={20} color={colors.lime} />
        <ItemRow
          label="TO"
          title={<Text look="cardTitle">{transfer.invited_name}</Text>}
          subtitle={joinTexts([transfer.invited_email, formatPhone(transfer.invited_phone)], '\n')}
        />
        <InfoList>
          <IconInfo
            icon="account-cog-outline"
            label="Previous owner after transfer"
            value={staysAsAdmin(transfer) ? 'Retains academy administrator access' : 'Academy access is removed'}
          />
          <IconInfo icon="calendar-outline" label="Invitation created" value={formatMoment(transfer.created_at)} />
          {completed_at && (
            <IconInfo icon="check-decagram-outline" label="Completed" value={formatMoment(completed_at)} />
          )}
          {cancelled_at && (
            <IconInfo
              icon="calendar-remove-outline"
              label={display_status === 'declined' ? 'Declined' : 'Cancelled'}
              value={formatMoment(cancelled_at)}
            />
          )}
          {display_status === 'pending' && (
            <IconInfo icon="calendar-clock-outline" label="Expires" value={formatMoment(transfer.expires_at)} />
          )}
        </InfoList>
      </SectionCard>
      {transfer.reason ? (
        <SectionCard icon="message-text-outline" title="SUPPORT NOTE">
          <LabelText color="muted">REASON PROVIDED</LabelText>
          <Text look="cardText">{transfer.reason}</Text>
        </SectionCard>
      ) : null}
      <NextStep transfer={transfer} />
    </>
  );
}

/** Leads on to what the backend recommends. */
function NextStep({ transfer }: { transfer: OwnershipTransfer }) {
  const router = useRouter();
  const changeSession = useSessionChange();
  const recommendation = recommendationOf(transfer);
  const { recommended_action, recommended_academy_id: academyId } = transfer;

  const { run, isRunning, error } = useAction(
    () =>
      changeSession(async () => {
        const membership = academyId && (await openAcademy(academyId, { isFit: isActive }));
        if (!membership) {
          throw new ApiError(
            'That academy workspace is no longer available. Sign in again to refresh your access.',
            404,
          );
        }
        return membership.onboarding_status === 'approved' ? '/(coach)/home' : '/academy-under-review';
      }),
    { explain: phoneErrorText, failure: 'The academy workspace could not be opened.' },
  );
  if (!recommendation) return null;
  const follow = () => {
    if (recommended_action === 'review_invitation') {
      openRoute(router, { pathname: '/ownership-transfer', params: { transferId: transfer.id } });
    } else if (recommended_action === 'account_options') replaceRoute(router, '/account-settings');
    else if (academyId) void run();
  };
  return (
    <SectionCard icon={recommendation.icon} title="WHAT’S NEXT">
      <LabelText>RECOMMENDED ACTION</LabelText>
      <Text look="cardTitle">{recommendation.title}</Text>
      <Text look="cardText">{recommendation.body}</Text>
      {error !== undefined && <ActionUnavailable reason={error} />}
      <Button icon="arrow-right" loading={isRunning} onPress={follow}>
        {recommendation.button}
      </Button>
    </SectionCard>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  label: { flex: 1 },
});
