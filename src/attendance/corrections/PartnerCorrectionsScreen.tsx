import { useRouter } from 'expo-router';
import { useState } from 'react';

import { operationsApi } from '@/core/api/operationsApi';
import { type CorrectionStatus } from '@/core/api/records/attendance';
import { useLoad } from '@/core/data/useLoad';
import { navigateBack, openRoute } from '@/core/navigation/routeHelpers';
import { useIsWanted } from '@/core/navigation/useIsWanted';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { Figures } from '@/ui/card/Figures';
import { SearchField } from '@/ui/form/SearchField';
import { ListScreen } from '@/ui/screen/ListScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { findRequests } from './academyCorrections';
import { CorrectionCard } from './CorrectionCard';
import { issueText } from './correctionTexts';
import { PlayerPicture } from './PlayerPicture';
import { type StatusChoice, StatusFilter } from './StatusFilter';

/** What players have asked the academy to correct. */
export function PartnerCorrectionsScreen() {
  const router = useRouter();
  const { from } = useRouteParams('/partner-corrections');
  const { academyId, accessToken } = useAuth().session ?? {};
  const [status, setStatus] = useState<StatusChoice>('pending');
  const [search, setSearch] = useState('');
  const requests = useLoad(
    operationsApi.listAttendanceCorrections,
    academyId && accessToken && [academyId, accessToken],
    { failure: 'Unable to load correction requests.', when: useIsWanted() },
  );
  const all = requests.data ?? [];
  const countOf = (wanted: CorrectionStatus) => requests.data?.filter((request) => request.status === wanted).length;

  return (
    <ListScreen
      header={<ScreenHeader title="CORRECTION REQUESTS" onBack={() => navigateBack(router, from, '/(coach)/home')} />}
      load={requests}
      showsEveryLoad
      items={findRequests(all, status, search)}
      renderItem={(request) => (
        <CorrectionCard
          request={request}
          tellsMinors
          picture={<PlayerPicture request={request} size={44} />}
          title={request.player_name}
          subtitle={issueText(request.issue_category)}
          action={request.status === 'pending' ? 'REVIEW' : 'VIEW'}
          onPress={() =>
            openRoute(router, {
              pathname: '/partner-correction-detail',
              params: { requestId: request.id, from: '/partner-corrections' },
            })
          }
        />
      )}
      loading={{ title: 'Loading requests' }}
      failure={{ title: 'Could not load requests' }}
      empty={all.length === 0 ? noRequests : noneFound}
    >
      <Figures
        figures={[
          { label: 'Pending', value: countOf('pending'), color: 'warning' },
          { label: 'Approved', value: countOf('approved'), color: 'lime' },
          { label: 'Rejected', value: countOf('rejected'), color: 'danger' },
        ]}
      />
      {all.length > 0 && (
        <>
          <SearchField label="Search player, batch, or plan" value={search} onChange={setSearch} />
          <StatusFilter statuses={['all', 'pending', 'approved', 'rejected']} chosen={status} onChoose={setStatus} />
        </>
      )}
    </ListScreen>
  );
}

const noRequests = {
  icon: 'clipboard-check-outline',
  title: 'No correction requests',
  body: 'Player attendance corrections will appear here when submitted.',
} as const;
const noneFound = {
  icon: 'filter-variant',
  title: 'No matching requests',
  body: 'Try another status or search term.',
} as const;
