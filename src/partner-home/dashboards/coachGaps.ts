import { type Account } from '@/core/api/records/account';
import { getCoachProfileCompletion } from '@/core/domain/coachProfileCompletion';

/** How full the coach's profile is, and the way to its first gap. */
export function describeCoachProfile({ coach_profile, ...account }: Account) {
  const { percent, missing } = getCoachProfileCompletion({ ...coach_profile, ...account });
  return {
    percent,
    next: missing.slice(0, 3).join(', '),
    ...(missing[0]?.startsWith('verify ')
      ? ({ linkText: 'Verify contact', href: '/account-settings' } as const)
      : ({ linkText: 'Continue profile', href: '/(coach)/coach-profile' } as const)),
  };
}
