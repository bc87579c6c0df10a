import { useState } from 'react';

import { useOpening } from '@/core/navigation/useOpening';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { StateCard } from '@/ui/loading/StateCard';
import { AppScreen } from '@/ui/screen/AppScreen';

import { PastAttendance } from './PastAttendance';

/** Mends who came to a batch on a past day. */
export function PartnerPastAttendanceScreen() {
  const { session } = useAuth();
  const params = useRouteParams('/partner-past-attendance');
  const academyId = params.academyId || session?.academyId;
  const [openings, count] = useState(1);
  useOpening(() => count(openings + 1));
  if (session && academyId) return <PastAttendance key={openings} academyId={academyId} opened={params} />;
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
