import { type Account } from '@/core/api/records/account';
import { type CoachProfile } from '@/core/api/records/coachProfile';
import { getCoachProfileCompletion } from '@/core/domain/coachProfileCompletion';

const noProfile = {
  city: null,
  languages: [],
  title: null,
  primary_sport: null,
  age_groups: [],
  skill_levels: [],
  bio: null,
  experiences: [],
} satisfies Partial<CoachProfile>;

/** How full the coach's profile is, and the way to its first gap. */
export function describeCoachProfile({ coach_profile, ...account }: Account) {
  const { percent, missing } = getCoachProfileCompletion({ ...noProfile, ...coach_profile, ...account });
  return {
    percent,
    next: missing.slice(0, 3).join(', '),
    ...(missing[0]?.startsWith('verify ')
      ? ({ linkText: 'Verify contact', href: '/account-settings' } as const)
      : ({ linkText: 'Continue profile', href: '/(coach)/coach-profile' } as const)),
  };
}
