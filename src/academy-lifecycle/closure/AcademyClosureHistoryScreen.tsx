import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { academyClosureApi } from '@/core/api/academyClosureApi';
import { type ClosureRequest } from '@/core/api/records/academyClosure';
import { useLoad } from '@/core/data/useLoad';
import { navigateBack, openRoute } from '@/core/navigation/routeHelpers';
import { useIsWanted } from '@/core/navigation/useIsWanted';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { IconTile } from '@/ui/card/IconTile';
import { PressableCard } from '@/ui/card/PressableCard';
import { Notice } from '@/ui/form/Notice';
import { StateCard } from '@/ui/loading/StateCard';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ListScreen } from '@/ui/screen/ListScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';
import { CountedTitle } from '@/ui/text/CountedTitle';
import { Icon } from '@/ui/text/Icon';
import { LabelText } from '@/ui/text/LabelText';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { formatDay, statusTextsOf } from './closureTexts';

/** Every wish to close an academy, whatever became of it. */
export function AcademyClosureHistoryScreen() {
  const router = useRouter();
  const { academyId: given, from } = useRouteParams('/academy-closure-history');
  const { accessToken, academyId: active, academyName } = useAuth().session ?? {};
  const academyId = given || active;
  const requests = useLoad(academyClosureApi.listHistory, academyId && accessToken && [academyId, accessToken], {
    failure: 'Unable to load closure request history.',
    when: useIsWanted(),
  });
  if (!accessToken || !academyId) {
    return (
      <AppScreen>
        <StateCard
          icon="lock-outline"
          title="Academy access required"
          body="Choose an academy or open a closure notification to view its request history."
        />
      </AppScreen>
    );
  }
  return (
    <ListScreen
      load={requests}
      items={requests.data}
      renderItem={(request) => (
        <ClosureHistoryRecord
          request={request}
          onPress={() =>
            openRoute(router, {
              pathname: '/academy-closure',
              params: { academyId, closureRequestId: request.id, from: '/academy-closure-history' },
            })
          }
        />
      )}
      loading={{ title: 'Loading closure history' }}
      failure={{ title: 'Could not load history' }}
      empty={{
        icon: 'archive-outline',
        title: 'No closure requests',
        body: 'This academy has not submitted a permanent closure request.',
      }}
    >
      <ScreenHeader
        embedded
        title="CLOSURE HISTORY"
        subtitle={requests.data?.[0]?.academy_name ?? academyName}
        onBack={() => navigateBack(router, from, '/academy-closure')}
      />
      <Notice icon="history" title="Academy closure requests">
        Every request is retained as a separate record. Rejected or cancelled requests are never overwritten by a new
        attempt.
      </Notice>
      {requests.data && requests.data.length > 0 && (
        <CountedTitle count={requests.data.length}>Request records</CountedTitle>
      )}
    </ListScreen>
  );
}

function ClosureHistoryRecord({ request, onPress }: { request: ClosureRequest; onPress: () => void }) {
  const { icon, color, label, isDecided } = statusTextsOf(request);
  const date = formatDay(request.requested_at);
  return (
    <PressableCard
      aria-label={`Open ${request.status} closure request from ${date}`}
      onPress={onPress}
      style={isDecided && { backgroundColor: `${colors[color]}14` }}
    >
      <View style={styles.row}>
        <IconTile tinted={isDecided} icon={icon} color={color} />
        <View style={styles.grow}>
          <LabelText color={color}>{label}</LabelText>
          <Text look="cardTitle">{`Requested ${date}`}</Text>
        </View>
        <Icon name="chevron-right" size={22} color={colors.muted} />
      </View>
      <View style={styles.row}>
        <HistoryDetail label="LAST SERVICE">{formatDay(request.last_service_date)}</HistoryDetail>
        <HistoryDetail label="REQUESTED BY">{request.requested_by_name}</HistoryDetail>
      </View>
      <Text look="cardText" numberOfLines={2}>
        {request.reason}
      </Text>
      {request.outcome_reason ? (
        <View style={styles.row}>
          <Icon name="message-alert-outline" size={18} color={colors[color]} />
          <Text look="caption" numberOfLines={2} style={styles.grow}>
            {request.outcome_reason}
          </Text>
        </View>
      ) : null}
    </PressableCard>
  );
}

const HistoryDetail = ({ label, children }: { label: string; children: string }) => (
  <View style={styles.grow}>
    <LabelText color="muted">{label}</LabelText>
    <Text look="value" numberOfLines={1} adjustsFontSizeToFit={false}>
      {children}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  grow: { flex: 1, gap: spacing.xs },
});
