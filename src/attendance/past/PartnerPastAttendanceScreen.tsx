import { useSubject } from '@/core/data/useSubject';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { StateCard } from '@/ui/loading/StateCard';
import { AppScreen } from '@/ui/screen/AppScreen';

import { PastAttendance } from './PastAttendance';

/** Mends who came to a batch on a past day. */
export function PartnerPastAttendanceScreen() {
  const { session } = useAuth();
  // Each time anew: the day may have been changed here.
  const { params, key } = useSubject(useRouteParams('/partner-past-attendance'), () => undefined);
  const academyId = params.academyId || session?.academyId;
  if (session && academyId) return <PastAttendance key={key} academyId={academyId} opened={params} />;
  return (
    <AppScreen>
      <StateCard
        icon="lock-outline"
        title="Academy access needed"
        body="Sign in with an active academy role to correct attendance."
      />
    </AppScreen>
  );
}
