import { type AcademyDashboardStats } from '@/core/api/records/academy';
import { type Enrollment } from '@/core/api/records/enrollment';
import { type AcademyFinanceReport } from '@/core/api/records/finance';
import { formatPrice } from '@/core/format';
import { type Route } from '@/core/navigation/routes';
import { type IconName } from '@/ui/text/Icon';

/** What an owner or administrator of an academy reads on its dashboard. */

export type Metric = { icon: IconName; label: string; value: string; isAccented?: boolean };

export type LiveOperation = {
  icon: IconName;
  label: string;
  count: number;
  /** After the count. */
  unit: string;
  context: string;
  /** Waits for someone. */
  isPressing?: boolean;
  href: Route;
};

export type QuickAction = { icon: IconName; label: string; count?: number; href: Route };

type Rights = { canManageStaff: boolean; canViewFinance: boolean };

const from = '/(coach)/home';

/** Who has several plans is one player. */
export const countPlayers = (enrollments: Enrollment[]) => new Set(enrollments.map(({ player_id }) => player_id)).size;

export function metricsOf(
  enrollments: Enrollment[],
  finance: AcademyFinanceReport | undefined,
  { canViewFinance }: Rights,
) {
  const metrics: Metric[] = [
    { icon: 'account-group-outline', label: 'Active players', value: String(countPlayers(enrollments)) },
    { icon: 'card-account-details-outline', label: 'Active enrollments', value: String(enrollments.length) },
  ];
  if (!canViewFinance) return metrics;
  const money = (amountMinor = 0) => formatPrice(amountMinor, 'INR');
  return metrics.concat(
    { icon: 'chart-line', label: 'Gross revenue', value: money(finance?.totals.gross_revenue_minor) },
    {
      icon: 'wallet-outline',
      label: 'Available payout',
      value: money(finance?.totals.available_for_payout_minor),
      isAccented: true,
    },
  );
}

export function liveOperationsOf(stats: AcademyDashboardStats, { canManageStaff }: Rights) {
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
  if (!canManageStaff) return operations;
  return operations.concat({
    icon: 'account-clock-outline',
    label: 'Pending staff invites',
    count: stats.pending_invites,
    unit: 'pending',
    context: stats.pending_invites > 0 ? 'Awaiting acceptance' : 'No pending invites',
    isPressing: stats.pending_invites > 0,
    href: { pathname: '/partner-staff', params: { from } },
  });
}

export function quickActionsOf(stats: AcademyDashboardStats, { canManageStaff, canViewFinance }: Rights) {
  const actions: (QuickAction & { isOffered?: boolean })[] = [
    {
      icon: 'account-group-outline',
      label: 'Staff',
      count: stats.staff,
      isOffered: canManageStaff,
      href: '/partner-staff',
    },
    { icon: 'trophy-outline', label: 'Tournaments', count: stats.tournaments, href: '/partner-tournaments' },
    { icon: 'bullhorn-outline', label: 'Announcements', count: stats.announcements, href: '/partner-announcements' },
    { icon: 'cash-multiple', label: 'Payments', isOffered: canViewFinance, href: '/partner-payments' },
  ];
  return actions.filter(({ isOffered = true }) => isOffered);
}
