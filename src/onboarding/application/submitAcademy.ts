import { academyApi } from '@/core/api/academyApi';
import { type AcademyMembership } from '@/core/api/records/staff';
import { staffApi } from '@/core/api/staffApi';
import { type AuthSession } from '@/core/session/authSession';

import { type AcademyForm, emptyForm, toAcademyChanges, toNewAcademy } from './academyForm';

/**
 * Creates the academy, and answers the owner's place in it. It may be there already, for the answer to an attempt can
 * be lost, even before the app was started again. Whoever applies had no academy, so any application that is found is that
 * one. An academy that was ever approved is none, and stays as it is.
 */
export async function submitAcademy(
  form: AcademyForm,
  { accessToken, academyId }: AuthSession,
): Promise<AcademyMembership | undefined> {
  if (academyId) return undefined;
  const details = { academy_name: form.academyName.trim(), sport_type: form.selectedSportIds.join(', ') };
  const memberships = await staffApi.listMyAcademies(accessToken);
  const stored = memberships.find(
    ({ staff_role, onboarding_status: status }) =>
      staff_role === 'academy_owner' && status !== 'approved' && status !== 'suspended',
  );
  if (stored) {
    const changes = toAcademyChanges(form, emptyForm);
    const { onboarding_status } = await academyApi.update(stored.academy_id, changes, accessToken);
    return { ...stored, ...details, onboarding_status };
  }
  const { academy_id, onboarding_status, operational_status, review_submission_version } = await academyApi.create(
    toNewAcademy(form),
    accessToken,
  );
  return {
    ...details,
    academy_id,
    onboarding_status,
    operational_status,
    review_submission_version,
    profile_image_url: null,
    background_image_url: null,
    staff_role: 'academy_owner',
    staff_status: 'active',
    assigned_sports: [],
    has_pending_profile_revision: false,
  };
}
