import { academyApi } from '@/core/api/academyApi';
import { type AcademyMembership } from '@/core/api/records/staff';
import { staffApi } from '@/core/api/staffApi';

import { type AcademyForm, emptyForm, toAcademyChanges, toNewAcademy } from './academyForm';

/**
 * Creates the academy, and answers the owner's place in it. It may be there already, for the answer to an attempt can
 * be lost, even before the app was started again; a second academy must not come of that. One that is approved, or
 * that the owner was working in, is another academy of that name.
 */
export async function submitAcademy(
  form: AcademyForm,
  accessToken: string,
  triedNames: string[],
  formerAcademyId?: string,
): Promise<AcademyMembership> {
  const name = form.academyName.trim();
  const details = { academy_name: name, sport_type: form.selectedSportIds.join(', ') };
  const stored = (await staffApi.listMyAcademies(accessToken)).find(
    ({ academy_id, academy_name, staff_role, onboarding_status }) =>
      [...triedNames, name].includes(academy_name) &&
      staff_role === 'academy_owner' &&
      ['draft', 'pending_review'].includes(onboarding_status) &&
      academy_id !== formerAcademyId,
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
