import { useRouter } from 'expo-router';

import { startRoute } from '@/core/navigation/access';
import { navigateBack } from '@/core/navigation/routeHelpers';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { StateCard } from '@/ui/loading/StateCard';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { AcademyOwnership } from './AcademyOwnership';

/** Where an owner begins to hand an academy over. */
export function AcademyOwnershipScreen() {
  const router = useRouter();
  const { academyId: given, from } = useRouteParams('/academy-ownership');
  const { accessToken, academyId: active } = useAuth().session ?? {};
  const academyId = given?.trim() || active;
  if (!accessToken || !academyId) {
    return (
      // Who has just lost the only academy would else find no way on.
      <AppScreen
        header={<ScreenHeader title="OWNERSHIP & TRANSFER" onBack={() => navigateBack(router, from, startRoute())} />}
      >
        <StateCard
          icon="office-building-outline"
          title="Academy required"
          body="Choose an academy workspace before managing ownership."
        />
      </AppScreen>
    );
  }
  return (
    <AcademyOwnership
      key={academyId}
      academyId={academyId}
      accessToken={accessToken}
      goBack={() => navigateBack(router, from, '/(coach)/profile')}
    />
  );
}
