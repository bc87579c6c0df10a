import { cast } from '@backend/seed/logins';
import { recordOf } from '@backend/state';
import { type ScreensIn } from '@e2e/phone/tour';

export const partner: ScreensIn = (state) => {
  const [withAccount, withoutAccount] = state.staffInvitations.flatMap(({ token }) => token ?? []);
  const invitation = state.staffInvitations.find(({ answer, token }) => !answer && !token)!;
  const { full_name } = recordOf(state.logins, cast.admin.login.id);
  const coach = state.staff.find(({ user_id }) => user_id === cast.coach.login.id)!;
  return {
    visitor: ['/staff-activate', `/staff-activate?token=${withAccount}`, `/staff-activate?token=${withoutAccount}`],
    owner: [
      '/partner-staff',
      '/partner-staff-search',
      `/partner-staff-profile?staffId=${coach.id}`,
      `/partner-public-staff-profile?userId=${cast.independentCoach.login.id}`,
      `/partner-staff > Options for ${full_name}`,
      `/partner-staff-invite?staffId=${state.staff.find(({ status }) => status === 'pending')!.id}`,
      '/partner-staff-invite',
      `/partner-staff-invite?candidateEmail=${cast.independentCoach.login.email}`,
      `/partner-manage-staff?staffId=${coach.id}`,
      `/partner-manage-staff?staffId=${coach.id} > Assign batches`,
      `/partner-manage-staff?staffId=${coach.id} > Assign sports`,
    ],
    admin: ['/partner-staff'],
    coach: ['/profile > Preview Public Profile'],
    independentCoach: [
      `/staff-invitation?invitationId=${invitation.id}`,
      '/staff-invitation',
      `/staff-activate?token=${withAccount}`,
    ],
  };
};
