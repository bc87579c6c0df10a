import { useRouter } from 'expo-router';

import { noPlayer } from '@/checkout/shared/noPlayer';
import { usePlan } from '@/checkout/shared/usePlan';
import { navigateBack } from '@/core/navigation/routeHelpers';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { LoadCard } from '@/ui/loading/LoadCard';
import { StateCard } from '@/ui/loading/StateCard';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { CorrectionForm } from './CorrectionForm';

/** Asks the academy of a plan to correct the attendance of one day. */
export function RequestCorrectionScreen() {
  const router = useRouter();
  const params = useRouteParams('/request-correction');
  const { playerId, history, enrollment } = usePlan(params, 'Unable to load correction details.');
  const header = (
    <ScreenHeader title="REQUEST CORRECTION" onBack={() => navigateBack(router, params.from, '/(player)/my-plan')} />
  );
  if (playerId && history.data) {
    return <CorrectionForm key={playerId} {...{ header, playerId, history, enrollment }} />;
  }
  return (
    <AppScreen header={header}>
      {playerId || history.isLoading || history.error !== undefined ? (
        <LoadCard load={history} loading="Loading form" failure="Could not load form" />
      ) : (
        <StateCard {...noPlayer('A player profile is required before correction requests can be submitted.')} />
      )}
    </AppScreen>
  );
}
