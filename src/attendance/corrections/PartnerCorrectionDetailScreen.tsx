import { useRouter } from 'expo-router';

import { operationsApi } from '@/core/api/operationsApi';
import { useLoad } from '@/core/data/useLoad';
import { navigateBack } from '@/core/navigation/routeHelpers';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { LoadCard } from '@/ui/loading/LoadCard';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { CorrectionReview } from './CorrectionReview';

/** One request of a player, which the academy settles here. */
export function PartnerCorrectionDetailScreen() {
  const router = useRouter();
  const { requestId, from } = useRouteParams('/partner-correction-detail');
  const { academyId = '', accessToken = '' } = useAuth().session ?? {};
  const load = useLoad(operationsApi.getAttendanceCorrection, requestId && [academyId, requestId, accessToken], {
    failure: 'Unable to load this correction request.',
  });
  const header = (
    <ScreenHeader title="REVIEW CORRECTION" onBack={() => navigateBack(router, from, '/partner-corrections')} />
  );
  if (load.data) {
    return <CorrectionReview key={load.data.id} {...{ header, academyId, accessToken, load }} request={load.data} />;
  }
  const error = requestId ? load.error : 'This correction request could not be found.';
  return (
    <AppScreen header={header}>
      <LoadCard load={{ ...load, error }} loading="Loading request" failure="Could not load request" />
    </AppScreen>
  );
}
