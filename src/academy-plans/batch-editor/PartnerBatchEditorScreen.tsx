import { useRouter } from 'expo-router';

import { AdminAccessNeeded } from '@/academy-plans/shared/AdminAccessNeeded';
import { loadBatch } from '@/academy-plans/shared/loadBatch';
import { parseAcademySports } from '@/attendance/shared/todayBatches';
import { useLoad } from '@/core/data/useLoad';
import { useSubject } from '@/core/data/useSubject';
import { navigateBack } from '@/core/navigation/routeHelpers';
import { useIsWanted } from '@/core/navigation/useIsWanted';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { isAcademyManager } from '@/core/session/roles';
import { LoadCard } from '@/ui/loading/LoadCard';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { BatchEditor, type Workplace } from './BatchEditor';

/** Makes a new batch, or changes one. The screen stays on the stack when it is opened for another. */
export function PartnerBatchEditorScreen() {
  const router = useRouter();
  const { session } = useAuth();
  const { params, key } = useSubject(useRouteParams('/partner-batch-editor'), (wanted) => wanted.batchId);
  const { batchId, sportType } = params;

  if (!session?.academyId || !isAcademyManager(session)) return <AdminAccessNeeded toManage="batches" />;
  const { academyId, accessToken, academySportType } = session;
  const workplace = { academyId, accessToken, academySports: parseAcademySports(academySportType) };
  return (
    <AppScreen>
      <ScreenHeader
        embedded
        title={batchId ? 'EDIT BATCH' : 'CREATE BATCH'}
        onBack={() => navigateBack(router, undefined, '/partner-batches')}
      />
      {batchId ? (
        <StoredBatch key={`${academyId} ${key}`} batchId={batchId} {...workplace} />
      ) : (
        <BatchEditor key={`${academyId} ${key}`} sportType={sportType} {...workplace} />
      )}
    </AppScreen>
  );
}

function StoredBatch({ batchId, ...workplace }: Workplace & { batchId: string }) {
  const { academyId, accessToken } = workplace;
  const batch = useLoad(loadBatch, [academyId, batchId, accessToken], {
    failure: 'Unable to load batch.',
    when: useIsWanted(),
  });
  return batch.data ? (
    <BatchEditor batch={batch.data} onSave={batch.put} onFailure={batch.reload} {...workplace} />
  ) : (
    <LoadCard load={batch} loading="Loading batch" failure="Could not complete action" />
  );
}
