import { useRouter } from 'expo-router';

import { authApi } from '@/core/api/authApi';
import { useLoad } from '@/core/data/useLoad';
import { navigateBack } from '@/core/navigation/routeHelpers';
import { useIsWanted } from '@/core/navigation/useIsWanted';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { LoadCard } from '@/ui/loading/LoadCard';
import { StateCard } from '@/ui/loading/StateCard';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { ActionUnavailable } from './ActionUnavailable';
import { TransferRecord } from './TransferRecord';

/** One invitation to own an academy, for those who have a part in it. */
export function OwnershipTransferRecordScreen() {
  const router = useRouter();
  const { transferId: given, from } = useRouteParams('/ownership-transfer-record');
  const transferId = given?.trim();
  const { accessToken } = useAuth().session ?? {};
  const load = useLoad(authApi.getOwnershipTransfer, transferId && accessToken && [transferId, accessToken], {
    failure: 'The ownership record could not be loaded.',
    when: useIsWanted(),
  });
  const { data: transfer, error, isLoading, reload } = load;
  return (
    <AppScreen
      header={
        <ScreenHeader
          title="OWNERSHIP RECORD"
          subtitle={transfer?.academy_name}
          onBack={() => navigateBack(router, from, '/notifications')}
        />
      }
      onRefresh={transferId ? reload : undefined}
      refreshing={isLoading}
    >
      {!transferId && (
        <StateCard
          icon="file-alert-outline"
          title="Transfer record unavailable"
          body="This notification does not contain an ownership transfer reference."
        />
      )}
      {transferId && !transfer && (
        <LoadCard load={load} loading="Loading ownership record" failure="Record unavailable" retryLabel="Retry" />
      )}
      {transfer && error !== undefined && <ActionUnavailable reason={error} />}
      {transfer && <TransferRecord key={transfer.id} transfer={transfer} />}
    </AppScreen>
  );
}
