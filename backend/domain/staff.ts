/*
 * Turns a login's staff records into memberships with the academy's current details, and bases two
 * decisions on them: whether the login is a former owner, and whether it may become an independent
 * coach. Nothing is changed but the primary role.
 */
import { type AcademyMembership } from '@/core/api/records/staff';
import { type Login } from '@backend/records/logins';
import { Refusal } from '@backend/refusal';
import { recordOf, type State } from '@backend/state';

import { isPlayerLogin } from './logins';

/** Where a login works or has worked, the active academies first. An invitation makes no member yet. */
export function membershipsOf(state: State, login: Login): AcademyMembership[] {
  const records = state.staff.filter(({ user_id, status }) => user_id === login.id && status !== 'pending');
  // An active record counts 1 and any other 0, so an active b against an inactive a gives 1 and
  // goes first. The sort is stable, so equals keep their order in the state.
  return records
    .toSorted((a, b) => Number(b.status === 'active') - Number(a.status === 'active'))
    .map((record) => {
      const academy = recordOf(state.academies, record.academy_id);
      return {
        academy_id: academy.id,
        academy_name: academy.name,
        sport_type: academy.sport_type,
        profile_image_url: academy.profile_image_url,
        background_image_url: academy.background_image_url,
        onboarding_status: academy.onboarding_status,
        operational_status: academy.operational_status,
        review_submission_version: academy.review_submission_version,
        staff_role: record.staff_role,
        staff_status: record.status,
        permissions: record.permissions,
        assigned_sports: record.assigned_sports,
        has_pending_profile_revision: academy.pending_profile_revision !== null,
      };
    });
}

/**
 * An owner's record that is inactive still counts as owning, since only pending ones are left out.
 */
export const isFormerOwner = (state: State, login: Login) =>
  login.gave_up_academy && !membershipsOf(state, login).some(({ staff_role }) => staff_role === 'academy_owner');

export function becomeCoach(state: State, login: Login) {
  if (isPlayerLogin(login)) {
    throw new Refusal(403, 'Only a login of Kevrando Partner can become a coach.');
  }
  // Inactive memberships don't stand in the way.
  if (membershipsOf(state, login).some(({ staff_status }) => staff_status === 'active')) {
    throw new Refusal(409, 'You still belong to an academy. Leave it before you become an independent coach.');
  }
  login.primary_role = 'coach';
}
