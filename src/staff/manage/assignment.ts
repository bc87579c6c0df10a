import { type SportId } from '@/core/api/records/academy';
import { type Batch } from '@/core/api/records/batch';
import { type StaffAssignment, type StaffMember, type StaffPermissions } from '@/core/api/records/staff';
import { createListMerge, createMerge } from '@/core/data/mergeDetails';
import { sportLabel, toSportIds } from '@/core/domain/sports';
import { type GivenRole, givenRoleOf, normalizeStaffPermissions } from '@/core/domain/staffRoles';
import { joinTexts } from '@/core/format';

export type AssignmentForm = {
  role: GivenRole;
  permissions: StaffPermissions;
  sports: SportId[];
  /** The batches that the member coaches. */
  batchIds: string[];
};

/** What the academy doesn't offer any more is left out. */
export function assignmentFormOf(member: StaffMember, batches: Batch[], academySports: SportId[]): AssignmentForm {
  const { user_id, staff_role, permissions, assigned_sports } = member;
  const role = givenRoleOf(staff_role);
  return {
    role,
    permissions: normalizeStaffPermissions(role, permissions),
    sports: [...new Set(assigned_sports.map((sport) => toSportIds(sport)[0] ?? sport))].filter(
      (sport) => academySports.length === 0 || academySports.includes(sport),
    ),
    batchIds: batches.filter(({ coach_user_id }) => user_id && coach_user_id === user_id).map(({ id }) => id),
  };
}

const rightsIn = ({ role, permissions }: AssignmentForm) => ({ role, ...permissions });

/** Each right, sport and batch by itself, so that two managers can change different ones at the same time. */
export function createAssignmentMerge() {
  const mergeRights = createMerge<ReturnType<typeof rightsIn>>();
  const mergeSports = createListMerge<SportId>();
  const mergeBatches = createListMerge();
  return (newest: AssignmentForm, shown: AssignmentForm, entered: AssignmentForm): AssignmentForm => {
    const { role, ...permissions } = mergeRights(rightsIn(newest), rightsIn(shown), rightsIn(entered));
    return {
      role,
      permissions: normalizeStaffPermissions(role, permissions),
      sports: mergeSports(newest.sports, shown.sports, entered.sports),
      batchIds: mergeBatches(newest.batchIds, shown.batchIds, entered.batchIds),
    };
  };
}

export const assignmentOf = ({ role, sports, permissions }: AssignmentForm): StaffAssignment => ({
  staff_role: role,
  assigned_sports: sports,
  permissions,
});

export const formatBatchAssignmentMeta = ({ sport_type, schedule_summary }: Batch) =>
  joinTexts([sportLabel(sport_type), schedule_summary], ' · ') || 'Active batch';

const descriptions: Record<GivenRole, string> = {
  academy_admin:
    'Academy Admin + Coach members can manage the academy workspace and still operate as coaches where assigned.',
  coach:
    'Coaches are assignment-based: attendance, academy player history, session schedules, and optional tournament support.',
};
export const getRoleDescription = (role: GivenRole) => descriptions[role];
