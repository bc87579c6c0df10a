import { academyTabs } from '@/core/navigation/access';
import { type AuthSession } from '@/core/session/authSession';
import { isIndependentCoach } from '@/core/session/roles';
import { type IconName } from '@/ui/text/Icon';

export type TabVariant = 'player' | 'coach';

export type Tab = {
  route: string;
  label: string;
  icon: IconName;
};

type TabTable = {
  /** In the order of the bar. */
  tabs: Tab[];
  /** Reachable by address, without a button in the bar. */
  hidden: string[];
  /** Closed to this login. */
  withdrawn: string[];
};

const player: TabTable = {
  tabs: [
    { route: 'home', label: 'Home', icon: 'view-dashboard-outline' },
    { route: 'my-plan', label: 'Plans', icon: 'dumbbell' },
    { route: 'events', label: 'Events', icon: 'trophy-outline' },
    { route: 'profile', label: 'Profile', icon: 'account-circle-outline' },
  ],
  hidden: ['bookings', 'explore', 'tournaments'],
  withdrawn: [],
};

const academyStaff: TabTable = {
  tabs: [
    { route: 'home', label: 'Dashboard', icon: 'view-dashboard-outline' },
    { route: 'players', label: 'Players', icon: 'account-group-outline' },
    { route: 'batches', label: 'Attendance', icon: 'clipboard-check-outline' },
    { route: 'plans', label: 'Plans', icon: 'file-document-outline' },
    { route: 'profile', label: 'More', icon: 'menu' },
  ],
  hidden: ['coach-profile'],
  withdrawn: [],
};

const independentCoach: TabTable = {
  tabs: [
    { route: 'home', label: 'Home', icon: 'view-dashboard-outline' },
    { route: 'coach-profile', label: 'Profile', icon: 'account-circle-outline' },
    { route: 'profile', label: 'More', icon: 'menu' },
  ],
  hidden: [],
  withdrawn: academyTabs,
};

export function tabTable(variant: TabVariant, session?: AuthSession) {
  if (variant === 'player') return player;
  return isIndependentCoach(session) ? independentCoach : academyStaff;
}
