import {
  type AcademyPermissionKey,
  type StaffAssignment,
  type StaffPermissions,
  type StaffRole,
} from '@/core/api/records/staff';
import { titleCase } from '@/core/format';

/** The roles that an academy can give. An owner holds every permission, and any other role none. */
export type GivenRole = StaffAssignment['staff_role'];

export type StaffPermissionDefinition = {
  key: AcademyPermissionKey;
  title: string;
  /** What it allows, in a sentence. */
  body: string;
  /** The role always holds it. */
  required: boolean;
  /** In a new record of the role. */
  defaultEnabled: boolean;
};

const permission =
  (required: boolean) =>
  (key: AcademyPermissionKey, title: string, body: string): StaffPermissionDefinition => ({
    key,
    title,
    body,
    required,
    defaultEnabled: required,
  });
const always = permission(true);
const optional = permission(false);

/** In the order of every list. */
export const staffRolePermissions: Readonly<Record<GivenRole, readonly StaffPermissionDefinition[]>> = {
  academy_admin: [
    optional(
      'manage_staff_invites',
      'Manage staff and invites',
      'Add staff, generate invite tokens, and manage academy access.',
    ),
    always('manage_plans', 'Create and edit plans', 'Create training plans, pricing, benefits, and plan visibility.'),
    always(
      'manage_sessions_batches',
      'Manage sessions and batches',
      'Create batches, assign coaches, and manage session schedules.',
    ),
    always('manage_tournaments', 'Manage tournaments', 'Create tournaments, manage entries, fixtures, and results.'),
    always('send_announcements', 'Send announcements', 'Publish academy updates to players, guardians, or staff.'),
    always(
      'view_players_attendance',
      'View players and attendance',
      'Access player roster, plan history, and attendance records.',
    ),
    optional(
      'view_revenue_payments',
      'Manage revenue and payments',
      'Review cash payments and see payment, payout, and settlement information.',
    ),
    optional(
      'manage_payout_account',
      'Manage payout account',
      'Submit and update the academy bank account used for settlements.',
    ),
    optional(
      'edit_academy_profile',
      'Edit academy profile',
      'Update academy details, images, sports, and public profile content.',
    ),
    always(
      'mark_attendance_assigned',
      'Mark attendance',
      'Mark attendance for assigned batches and sessions as a coach.',
    ),
    always(
      'correct_past_attendance',
      'Correct past attendance',
      'Correct previous attendance within the academy role window.',
    ),
    always(
      'view_assigned_roster',
      'View academy players',
      'See active academy players who are eligible to attend sessions.',
    ),
    always(
      'view_assigned_history',
      'View player history',
      'Review session history and plan balances for academy players.',
    ),
    always('view_session_schedule', 'View session schedule', 'See assigned sessions, timings, and batch details.'),
  ],
  coach: [
    always('mark_attendance_assigned', 'Mark attendance', 'Mark attendance for assigned batches and sessions.'),
    always(
      'correct_past_attendance',
      'Correct recent attendance',
      'Correct assigned-batch attendance within 48 hours.',
    ),
    always(
      'view_assigned_roster',
      'View academy players',
      'See active academy players who are eligible to attend sessions.',
    ),
    always(
      'view_assigned_history',
      'View player history',
      'Review session history and plan balances for academy players.',
    ),
    always('view_session_schedule', 'View session schedule', 'See assigned sessions, timings, and batch details.'),
    optional(
      'record_tournament_results',
      'Record tournament results',
      'Enter scores and results for tournaments assigned to this coach.',
    ),
  ],
};

export const getDefaultStaffPermissions = (role: GivenRole) => normalizeStaffPermissions(role);

/** What a record of the role may hold of these: exactly the role's own permissions, the required ones granted. */
export const normalizeStaffPermissions = (role: GivenRole, permissions?: StaffPermissions | null): StaffPermissions =>
  Object.fromEntries(
    staffRolePermissions[role].map(({ key, required, defaultEnabled }) => [
      key,
      required || (permissions?.[key] ?? defaultEnabled),
    ]),
  );

export const isGivenRole = (role: string | null | undefined): role is GivenRole =>
  role === 'academy_admin' || role === 'coach';

/** As what somebody is shown and kept who has no such role yet, as an "employee". */
export const givenRoleOf = (role: string | null | undefined): GivenRole => (isGivenRole(role) ? role : 'coach');

const roleLabels: Record<GivenRole, string> = { academy_admin: 'Academy Admin + Coach', coach: 'Coach' };

export const givenRoles = (['academy_admin', 'coach'] as const).map((value) => ({ value, label: roleLabels[value] }));

/** What a member is: "academy_owner" is "Academy Owner". */
export const formatRole = (role: StaffRole) => (isGivenRole(role) ? roleLabels[role] : titleCase(role));

/** What an academy makes of somebody. It makes nobody its owner. */
export const formatRoleLabel = (role: StaffRole | null | undefined) => (isGivenRole(role) ? roleLabels[role] : 'Staff');
