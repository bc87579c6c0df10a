import { type AcademyDashboardStats } from '@/core/api/records/academy';
import { type Enrollment } from '@/core/api/records/enrollment';
import { type FinanceTotals } from '@/core/api/records/finance';
import { type Page } from '@/core/api/records/page';
import { formatPrice } from '@/core/format';
import { type Route } from '@/core/navigation/routes';
import { type IconName } from '@/ui/text/Icon';

/** What an owner or administrator of an academy reads on its dashboard. */

export type Metric = { icon: IconName; label: string; value: string; isAccented?: boolean };

export type LiveOperation = {
  icon: IconName;
  label: string;
  count: number | string;
  /** After the count. */
  unit: string;
  context: string;
  /** Waits for someone. */
  isPressing?: boolean;
  href: Route;
};

export type QuickAction = { icon: IconName; label: string; count?: number | string; href: Route };

/** What an academy has earned. */
export type Earnings = Pick<FinanceTotals, 'gross_revenue_minor' | 'available_for_payout_minor'>;

type Rights = { canManageStaff: boolean; canViewFinance: boolean };

const from = '/(coach)/home';

/** In place of a figure that isn't there, or not yet: nobody must take it for 0. */
export const UNKNOWN = '—';

const noStats: AcademyDashboardStats = {
  plans: 0,
  staff: 0,
  tournaments: 0,
  announcements: 0,
  present_today: 0,
  pending_corrections: 0,
  expiring_plans: 0,
  tournament_entries: 0,
  open_tournaments: 0,
  pending_invites: 0,
};

const countAll = ({ data, meta }: Page<Enrollment>) => meta?.total ?? data.length;

/** Who has several plans is one player. "480+" where not all enrollments were loaded. */
export function countPlayers(enrollments?: Page<Enrollment>) {
  if (!enrollments) return UNKNOWN;
  const players = new Set(enrollments.data.map(({ player_id }) => player_id)).size;
  return enrollments.data.length < countAll(enrollments) ? `${players}+` : String(players);
}

export function metricsOf(
  enrollments: Page<Enrollment> | undefined,
  earnings: Earnings | undefined,
  { canViewFinance }: Rights,
) {
  const metrics: Metric[] = [
    { icon: 'account-group-outline', label: 'Active players', value: countPlayers(enrollments) },
    {
      icon: 'card-account-details-outline',
      label: 'Active enrollments',
      value: enrollments ? String(countAll(enrollments)) : UNKNOWN,
    },
  ];
  if (!canViewFinance) return metrics;
  const money = (amountMinor?: number) => (amountMinor === undefined ? UNKNOWN : formatPrice(amountMinor, 'INR'));
  return metrics.concat(
    { icon: 'chart-line', label: 'Gross revenue', value: money(earnings?.gross_revenue_minor) },
    {
      icon: 'wallet-outline',
      label: 'Available payout',
      value: money(earnings?.available_for_payout_minor),
      isAccented: true,
    },
  );
}

export function liveOperationsOf(known: AcademyDashboardStats | undefined, { canManageStaff }: Rights) {
  const stats = known ?? noStats;
  const operations: LiveOperation[] = [
    {
      icon: 'check-circle-outline',
      label: 'Present today',
      count: stats.present_today,
      unit: stats.present_today === 1 ? 'player' : 'players',
      context: 'Marked present today',
      href: { pathname: '/(coach)/batches', params: { from } },
    },
    {
      icon: 'clipboard-alert-outline',
      label: 'Pending corrections',
      count: stats.pending_corrections,
      unit: stats.pending_corrections === 1 ? 'request' : 'requests',
      context: stats.pending_corrections > 0 ? 'Awaiting review' : 'No requests',
      isPressing: stats.pending_corrections > 0,
      href: '/partner-corrections',
    },
    {
      icon: 'timer-sand',
      label: 'Plans expiring',
      count: stats.expiring_plans,
      unit: stats.expiring_plans === 1 ? 'player' : 'players',
      context: 'Within 7 days or 2 sessions',
      isPressing: stats.expiring_plans > 0,
      href: { pathname: '/(coach)/players', params: { from } },
    },
    {
      icon: 'trophy-outline',
      label: 'Tournament registrations',
      count: stats.tournament_entries,
      unit: stats.tournament_entries === 1 ? 'entry' : 'entries',
      context: `${stats.open_tournaments} open ${stats.open_tournaments === 1 ? 'tournament' : 'tournaments'}`,
      href: '/partner-tournaments',
    },
  ];
  if (canManageStaff) {
    operations.push({
      icon: 'account-clock-outline',
      label: 'Pending staff invites',
      count: stats.pending_invites,
      unit: 'pending',
      context: stats.pending_invites > 0 ? 'Awaiting acceptance' : 'No pending invites',
      isPressing: stats.pending_invites > 0,
      href: { pathname: '/partner-staff', params: { from } },
    });
  }
  return known ? operations : operations.map((one) => ({ ...one, count: UNKNOWN, unit: '', context: 'Not loaded' }));
}

export function quickActionsOf(stats: AcademyDashboardStats | undefined, { canManageStaff, canViewFinance }: Rights) {
  const actions: (QuickAction & { isOffered?: boolean })[] = [
    {
      icon: 'account-group-outline',
      label: 'Staff',
      count: stats?.staff,
      isOffered: canManageStaff,
      href: '/partner-staff',
    },
    { icon: 'trophy-outline', label: 'Tournaments', count: stats?.tournaments, href: '/partner-tournaments' },
    { icon: 'bullhorn-outline', label: 'Announcements', count: stats?.announcements, href: '/partner-announcements' },
    { icon: 'cash-multiple', label: 'Payments', isOffered: canViewFinance, href: '/partner-payments' },
  ];
  return actions.filter(({ isOffered = true }) => isOffered);
}
