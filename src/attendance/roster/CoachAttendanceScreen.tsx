import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { SignInCard } from '@/ui/loading/SignInCard';
import { StateCard } from '@/ui/loading/StateCard';
import { AppScreen } from '@/ui/screen/AppScreen';

import { SessionRoster } from './SessionRoster';

/** Who comes to a batch today. */
export function CoachAttendanceScreen() {
  const { session } = useAuth();
  const { batchId, sessionId, ...params } = useRouteParams('/coach-attendance');
  const academyId = params.academyId || session?.academyId;
  if (session && academyId && batchId && sessionId) {
    return <SessionRoster {...params} ids={{ academyId, batchId, sessionId }} />;
  }
  return (
    <AppScreen>
      {session ? (
        <StateCard {...(academyId ? noBatch : noAcademy)} />
      ) : (
        <SignInCard title="Coach login needed">Log in to mark attendance.</SignInCard>
      )}
    </AppScreen>
  );
}

const noAcademy = {
  icon: 'office-building-outline',
  title: 'Join an academy to mark attendance',
  body: 'Attendance becomes available after an academy links your coach account.',
  actionLabel: 'Activate invite',
  actionHref: '/staff-activate',
} as const;
const noBatch = {
  icon: 'clipboard-alert-outline',
  title: 'Batch not selected',
  body: 'Open attendance from a batch so Kevrando knows where to record the check-in.',
  actionLabel: 'View batches',
  actionHref: '/partner-batches',
} as const;
