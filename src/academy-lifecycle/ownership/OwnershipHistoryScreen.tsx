import { useRouter } from 'expo-router';
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { formatMoment } from '@/academy-lifecycle/shared/formatMoment';
import { authApi } from '@/core/api/authApi';
import { type OwnershipTransfer, type OwnershipTransferRequest } from '@/core/api/records/ownershipTransfer';
import { useLoad } from '@/core/data/useLoad';
import { countText } from '@/core/format';
import { navigateBack, openRoute } from '@/core/navigation/routeHelpers';
import { useIsWanted } from '@/core/navigation/useIsWanted';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { Card } from '@/ui/card/Card';
import { IconTile } from '@/ui/card/IconTile';
import { ItemRow } from '@/ui/card/ItemRow';
import { PressableCard } from '@/ui/card/PressableCard';
import { Tag } from '@/ui/card/Tag';
import { Notice } from '@/ui/form/Notice';
import { ListScreen } from '@/ui/screen/ListScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';
import { HeadingText } from '@/ui/text/HeadingText';
import { Icon, type IconName } from '@/ui/text/Icon';
import { IconText } from '@/ui/text/IconText';
import { LabelText } from '@/ui/text/LabelText';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { loadRequests } from './loadOwnership';
import { badgeOf, staysAsAdmin } from './transferTexts';

type Entry = { id: string; request: OwnershipTransferRequest } | { id: string; invitation: OwnershipTransfer };

const timeOf = (entry: Entry) =>
  Date.parse('request' in entry ? entry.request.created_at : entry.invitation.created_at);

const loadInvitations = (accessToken: string, { academyId }: { academyId: string | undefined }) =>
  authApi.listOwnershipTransfers(accessToken, academyId);

/** What has loaded of either list shows, also when the other one fails. */
function useHistory(academyId: string | undefined, accessToken: string | undefined) {
  const options = { failure: 'Ownership history could not be loaded.', when: useIsWanted() };
  const requests = useLoad(loadRequests, academyId && accessToken && [academyId, accessToken], options);
  const invitations = useLoad(loadInvitations, accessToken && [accessToken, { academyId }], options);
  const entries: Entry[] = [
    ...(requests.data ?? []).map((request) => ({ id: request.id, request })),
    ...(invitations.data ?? []).map((invitation) => ({ id: invitation.id, invitation })),
  ];
  return {
    academyName: requests.data?.[0]?.academy_name ?? invitations.data?.[0]?.academy_name,
    entries: entries.sort((one, other) => timeOf(other) - timeOf(one)),
    load: {
      isLoading: requests.isLoading || invitations.isLoading,
      error: invitations.error ?? requests.error,
      reload: async () => {
        await Promise.all([requests.reload(), invitations.reload()]);
      },
    },
  };
}

/** What has become of each wish to hand an academy over: of one academy, or of all that the login had a part in. */
export function OwnershipHistoryScreen() {
  const router = useRouter();
  const { academyId: given, from } = useRouteParams('/ownership-transfer-history');
  const academyId = given?.trim() || undefined;
  const { accessToken, academyName } = useAuth().session ?? {};
  const { entries, load, academyName: named } = useHistory(academyId, accessToken);
  return (
    <ListScreen
      load={load}
      items={entries}
      renderItem={(entry) =>
        'request' in entry ? (
          <RequestCard request={entry.request} />
        ) : (
          <InvitationCard
            invitation={entry.invitation}
            onPress={() =>
              openRoute(router, {
                pathname: '/ownership-transfer-record',
                params: { transferId: entry.id, from: '/ownership-transfer-history' },
              })
            }
          />
        )
      }
      loading={{ title: 'Loading ownership history' }}
      failure={{ title: 'History unavailable', retryLabel: 'Retry' }}
      empty={{
        icon: 'file-clock-outline',
        title: 'No ownership history',
        body: 'Transfer requests and invitations linked to your account will appear here.',
      }}
    >
      <ScreenHeader
        embedded
        title="OWNERSHIP HISTORY"
        subtitle={named ?? academyName ?? 'Your ownership records'}
        onBack={() => navigateBack(router, from, academyId ? '/academy-ownership' : '/notifications')}
      />
      <Notice icon="file-clock-outline" title="Ownership activity">
        {`${countText(entries.length, 'read-only record')} of support requests and invitation outcomes.`}
      </Notice>
      {entries.length > 0 && <HeadingText look="label">RECORDS</HeadingText>}
    </ListScreen>
  );
}

const RequestCard = ({ request }: { request: OwnershipTransferRequest }) => (
  <Card style={styles.card}>
    <Heading
      icon="account-arrow-right-outline"
      kicker="SUPPORT REQUEST"
      title={request.academy_name}
      subtitle={`To ${request.recipient_full_name}`}
      status={request.status}
    />
    <IconText look="caption" icon="calendar-outline">{`Requested ${formatMoment(request.requested_at)}`}</IconText>
    <IconText look="caption" icon="account-cog-outline">
      {staysAsAdmin(request)
        ? 'Previous owner asked to remain as academy admin'
        : 'Previous owner asked to remove academy access'}
    </IconText>
    <Outcome>{request.outcome_reason}</Outcome>
  </Card>
);

const InvitationCard = ({ invitation, onPress }: { invitation: OwnershipTransfer; onPress: () => void }) => (
  <PressableCard onPress={onPress} style={styles.card}>
    <Heading
      icon={invitation.display_status === 'completed' ? 'shield-check-outline' : 'email-outline'}
      kicker="OWNERSHIP INVITATION"
      title={invitation.academy_name}
      subtitle={`${invitation.previous_owner_name} → ${invitation.invited_name}`}
      status={invitation.display_status}
    >
      <Icon name="chevron-right" size={22} color={colors.muted} />
    </Heading>
    <IconText look="caption" icon="calendar-outline">{`Created ${formatMoment(invitation.created_at)}`}</IconText>
    <Outcome>{invitation.outcome_reason}</Outcome>
  </PressableCard>
);

type HeadingProps = {
  icon: IconName;
  kicker: string;
  title: string;
  subtitle: string;
  status: string;
  /** At the end of the row. */
  children?: ReactNode;
};

function Heading({ icon, kicker, title, subtitle, status, children }: HeadingProps) {
  const { label, tone, color } = badgeOf(status);
  return (
    <>
      <View style={styles.badge}>
        <Tag tone={tone}>{label}</Tag>
      </View>
      <ItemRow lead={<IconTile icon={icon} color={color} />} label={kicker} title={title} subtitle={subtitle}>
        {children}
      </ItemRow>
    </>
  );
}

const Outcome = ({ children }: { children: string | null }) =>
  children ? (
    <View style={styles.texts}>
      <LabelText color="muted">OUTCOME</LabelText>
      <Text look="cardText">{children}</Text>
    </View>
  ) : null;

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  badge: { alignItems: 'flex-end' },
  texts: { flex: 1, gap: 2 },
});
