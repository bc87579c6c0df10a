import { useRouter } from 'expo-router';

import { AdminAccessNeeded } from '@/academy-plans/shared/AdminAccessNeeded';
import { useLoad } from '@/core/data/useLoad';
import { useSubject } from '@/core/data/useSubject';
import { navigateBack } from '@/core/navigation/routeHelpers';
import { useIsWanted } from '@/core/navigation/useIsWanted';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { isAcademyManager } from '@/core/session/roles';
import { LoadCard } from '@/ui/loading/LoadCard';
import { StateCard } from '@/ui/loading/StateCard';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { BatchHeading } from './BatchHeading';
import { BatchRoster } from './BatchRoster';
import { loadRoster } from './loadRoster';

/** Who trains in a batch that is not open to all. */
export function PartnerBatchPlayersScreen() {
  const { session } = useAuth();
  const { params, key } = useSubject(useRouteParams('/partner-batch-players'), (wanted) => wanted.batchId);
  const { batchId } = params;
  if (!session?.academyId || !isAcademyManager(session)) return <AdminAccessNeeded toManage="batch players" />;
  if (!batchId) {
    return (
      <AppScreen>
        <StateCard
          icon="alert-circle-outline"
          title="Batch unavailable"
          body="Return to Batches and choose Manage players again."
        />
      </AppScreen>
    );
  }
  const { academyId, accessToken } = session;
  return <BatchPlayers key={`${academyId} ${key}`} {...{ academyId, batchId, accessToken }} />;
}

function BatchPlayers({ academyId, batchId, accessToken }: Record<'academyId' | 'batchId' | 'accessToken', string>) {
  const router = useRouter();
  const roster = useLoad(loadRoster, [academyId, batchId, accessToken], {
    failure: 'Unable to load batch players.',
    when: useIsWanted(),
  });
  const header = (
    <ScreenHeader title="MANAGE PLAYERS" onBack={() => navigateBack(router, undefined, '/partner-batches')} />
  );
  if (!roster.data) {
    return (
      <AppScreen header={header}>
        <LoadCard load={roster} loading="Loading players" failure="Could not complete action" />
      </AppScreen>
    );
  }
  const { batch } = roster.data;
  if (batch.attendance_mode !== 'assigned') {
    return (
      <AppScreen header={header}>
        <BatchHeading batch={batch} />
        <StateCard
          icon="account-cancel-outline"
          title="Player assignments are off"
          body="This batch is Open to all players. Change Attendance access to Assignment-based before managing players."
        />
      </AppScreen>
    );
  }
  return (
    <BatchRoster
      {...{ academyId, accessToken, header }}
      roster={roster.data}
      onSave={roster.put}
      onFailure={roster.reload}
    />
  );
}
