import { useRouter } from 'expo-router';
import { useState } from 'react';

import { playerApi } from '@/core/api/playerApi';
import { useLoad } from '@/core/data/useLoad';
import { usePlayerLoad } from '@/core/data/usePlayerLoad';
import { titleCase } from '@/core/format';
import { navigateBack, openRoute } from '@/core/navigation/routeHelpers';
import { useIsWanted } from '@/core/navigation/useIsWanted';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { ListScreen } from '@/ui/screen/ListScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';
import { Icon } from '@/ui/text/Icon';
import { colors } from '@/ui/theme/theme';

import { CorrectionCard } from './CorrectionCard';
import { issueText } from './correctionTexts';
import { StatusFilter, type StatusChoice } from './StatusFilter';

/** What a player has asked academies to correct: the active one, unless the address names another. */
export function CorrectionRequestsScreen() {
  const router = useRouter();
  const params = useRouteParams('/correction-requests');
  const { session } = useAuth();
  const playerId = params.playerId || session?.playerId;
  const [status, setStatus] = useState<StatusChoice>('all');
  const failure = 'Unable to load correction requests.';
  const listed = useLoad(playerApi.listAttendanceCorrections, playerId && session && [playerId, session.accessToken], {
    failure,
    when: useIsWanted(),
  });
  const requests = usePlayerLoad(listed, playerId, failure);
  const all = requests.data ?? [];

  return (
    <ListScreen
      header={
        <ScreenHeader
          title="CORRECTION REQUESTS"
          subtitle={playerId === session?.playerId ? undefined : all[0]?.player_name}
          onBack={() => navigateBack(router, params.from, '/(player)/my-plan')}
        />
      }
      load={requests}
      isPullable={Boolean(playerId)}
      items={all.filter((request) => status === 'all' || request.status === status)}
      renderItem={(request) => {
        const issue = titleCase(issueText(request.issue_category));
        return (
          <CorrectionCard
            request={request}
            picture={<Icon name="file-document-check-outline" size={24} color={colors.lime} />}
            title={issue}
            subtitle={request.academy_name}
            action="VIEW"
            aria-label={`View ${issue} request`}
            onPress={() =>
              openRoute(router, {
                pathname: '/correction-request-detail',
                params: { requestId: request.id, from: { pathname: '/correction-requests', params } },
              })
            }
          />
        );
      }}
      loading={{ title: 'Loading requests' }}
      failure={{ title: 'Could not load requests' }}
      empty={!playerId ? noPlayer : all.length === 0 ? noRequests : noneWith(status)}
    >
      {all.length > 0 && (
        <StatusFilter
          statuses={['all', 'pending', 'approved', 'rejected', 'cancelled']}
          chosen={status}
          onChoose={setStatus}
        />
      )}
    </ListScreen>
  );
}

const noPlayer = {
  icon: 'account-outline',
  title: 'Player profile required',
  body: 'Select a player profile to view its requests.',
} as const;
const noRequests = {
  icon: 'file-check-outline',
  title: 'No requests yet',
  body: 'Submitted attendance corrections will appear here.',
} as const;
const noneWith = (status: StatusChoice) =>
  ({
    icon: 'filter-variant',
    title: `No ${status} requests`,
    body: 'Try another status filter to see your correction requests.',
  }) as const;
