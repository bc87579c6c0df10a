import { useRouter } from 'expo-router';

import { navigateBack } from '@/core/navigation/routeHelpers';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { StateCard } from '@/ui/loading/StateCard';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { AcademyClosure } from './AcademyClosure';

/** Where an owner closes an academy for good, and where its managers read what has become of that. */
export function AcademyClosureScreen() {
  const router = useRouter();
  const { academyId: given, closureRequestId, from } = useRouteParams('/academy-closure');
  const { session } = useAuth();
  const academyId = given || session?.academyId;
  if (!session || !academyId) {
    return (
      <AppScreen>
        <StateCard
          icon="lock-outline"
          title="Academy access required"
          body="Choose an academy workspace before managing closure."
        />
      </AppScreen>
    );
  }
  const isOwner = academyId === session.academyId && session.staffRole === 'academy_owner';
  const goBack = () => navigateBack(router, from, '/(coach)/profile');
  if (!isOwner && !closureRequestId) {
    return (
      <AppScreen header={<ScreenHeader title="ACADEMY CLOSURE" onBack={goBack} />}>
        <StateCard
          icon="shield-account-outline"
          title="Owner access required"
          body="Only the current academy owner can request or cancel permanent closure."
        />
      </AppScreen>
    );
  }
  return (
    <AcademyClosure
      key={`${academyId} ${closureRequestId}`}
      academyId={academyId}
      closureRequestId={closureRequestId}
      accessToken={session.accessToken}
      isOwner={isOwner}
      from={from}
      goBack={goBack}
    />
  );
}
