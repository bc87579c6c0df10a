import { cast } from '@backend/seed/logins';
import { recordOf } from '@backend/state';
import { type ScreensIn } from '@e2e/phone/tour';

export const partner: ScreensIn = (state) => {
  const { certificates, experiences } = recordOf(state.logins, cast.coach.login.id).coach_profile!;
  return {
    owner: ['/coach-profile-edit', '/coach-certificate-edit > Issue date, year', '/coach-experience-edit'],
    coach: [
      '/coach-profile-edit > Expand Professional',
      '/coach-profile-edit > Expand Experience',
      '/coach-profile-edit > Expand Qualifications',
      '/coach-profile-edit > Expand Certifications and Licences',
      `/coach-certificate-edit?certificateId=${certificates[0]!.id}`,
      `/coach-experience-edit?experienceId=${experiences[0]!.id}`,
      `/coach-experience-edit?experienceId=${experiences[1]!.id}`,
    ],
    independentCoach: ['/coach-profile', '/coach-profile > Languages spoken. No languages selected'],
  };
};
