import { academyApi } from '@/core/api/academyApi';
import { type AcademyMembership } from '@/core/api/records/staff';
import { staffApi } from '@/core/api/staffApi';

import { type AcademyForm, emptyForm, toAcademyChanges, toNewAcademy } from './academyForm';

/**
 * Creates the academy, and answers the owner's place in it. Under a name that was tried before it may be there
 * already: that attempt's answer was lost, and a second academy must not come of it.
 */
export async function submitAcademy(
  form: AcademyForm,
  accessToken: string,
  triedNames: string[],
): Promise<AcademyMembership> {
  const name = form.academyName.trim();
  const details = { academy_name: name, sport_type: form.selectedSportIds.join(', ') };
  const stored =
    triedNames.length > 0 &&
    (await staffApi.listMyAcademies(accessToken)).find(
      ({ academy_name, staff_role }) => triedNames.includes(academy_name) && staff_role === 'academy_owner',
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
