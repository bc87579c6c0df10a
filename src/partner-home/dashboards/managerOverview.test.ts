import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type AcademyDashboardStats } from '@/core/api/records/academy';
import { type Enrollment } from '@/core/api/records/enrollment';
import { type Page } from '@/core/api/records/page';
import { type StaffPermissions } from '@/core/api/records/staff';
import { isAdmitted } from '@/core/navigation/access';
import { hasAcademyPermission } from '@/core/session/roles';
import { staffSession } from '@/core/session/testing/sessions';

import { type Earnings, liveOperationsOf, metricsOf, quickActionsOf } from './managerOverview';

const stats: AcademyDashboardStats = {
  plans: 4,
  staff: 3,
  tournaments: 2,
  announcements: 0,
  present_today: 1,
  pending_corrections: 1,
  expiring_plans: 0,
  tournament_entries: 12,
  open_tournaments: 1,
  pending_invites: 0,
};

test('managers find what their permissions open, and nothing else', () => {
  const offered = (staffPermissions: StaffPermissions) => {
    const session = staffSession('academy_admin', { staffPermissions });
    const rights = {
      canManageStaff: hasAcademyPermission(session, 'manage_staff_invites'),
      canViewFinance: hasAcademyPermission(session, 'view_revenue_payments'),
    };
    const ways = [...liveOperationsOf(stats, rights), ...quickActionsOf(stats, rights)];
    const refused = ways.filter(({ href }) => !isAdmitted(session, 'partner', href));
    assert.deepEqual(refused, []);
    return [...metricsOf({ data: [] }, undefined, rights).slice(2), ...ways.slice(4)].map(({ label }) => label);
  };
  assert.deepEqual(offered({}), ['Tournaments', 'Announcements']);
  assert.deepEqual(offered({ manage_staff_invites: true, view_revenue_payments: true }), [
    'Gross revenue',
    'Available payout',
    'Pending staff invites',
    'Staff',
    'Tournaments',
    'Announcements',
    'Payments',
  ]);
});

test('the figures of an academy', () => {
  const rights = { canManageStaff: true, canViewFinance: true };
  const data = ['asha', 'asha', 'rohan'].map((player_id) => ({ player_id }) as Enrollment);
  const earnings = { gross_revenue_minor: 12_345_678, available_for_payout_minor: 0 };
  const valuesOf = (...figures: [Page<Enrollment>, Earnings?]) =>
    metricsOf(figures[0], figures[1], rights).map(({ value }) => value);
  assert.deepEqual(valuesOf({ data }, earnings), ['2', '3', '₹1,23,457', '₹0']);
  // More than were loaded, and what could not be loaded.
  assert.deepEqual(valuesOf({ data, meta: { total: 128 } }), ['2+', '128', '—', '—']);

  const texts = liveOperationsOf(stats, rights).map(({ count, unit, context, isPressing = false }) =>
    [count, unit, context, isPressing].join(' '),
  );
  assert.deepEqual(texts, [
    '1 player Marked present today false',
    '1 request Awaiting review true',
    '0 players Within 7 days or 2 sessions false',
    '12 entries 1 open tournament false',
    '0 pending No pending invites false',
  ]);
  const unknown = [...liveOperationsOf(undefined, rights), ...quickActionsOf(undefined, rights)];
  assert.deepEqual([...new Set(unknown.map(({ count }) => count))], ['—', undefined]);
});
