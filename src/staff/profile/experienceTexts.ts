import { type CoachProfile } from '@/core/api/records/coachProfile';
import { calculateExperienceMonths } from '@/core/domain/coachExperience';
import { countText } from '@/core/format';

/** For the months of an academy's staff, all years count. */
export const ANY_YEAR = /\d/;

/** "2 yrs 5 mo". What the coach states counts when no month does. */
export function getExperienceLabel({ experiences, experience_years }: CoachProfile, now: Date) {
  const total = calculateExperienceMonths(experiences, now, ANY_YEAR);
  if (total === 0 && experience_years == null) return 'Not added';
  if (total === 0) return Number(experience_years) > 0 ? countText(Number(experience_years), 'yr') : 'Starting now';

  const years = Math.floor(total / 12);
  const months = total % 12;
  if (years === 0) return countText(months, 'mo');
  return months === 0 ? countText(years, 'yr') : `${countText(years, 'yr')} ${months} mo`;
}

/** Whether the profile tells where the coach has worked. */
export const hasHistory = ({ experiences, previous_clubs }: CoachProfile) =>
  experiences.length > 0 || previous_clubs != null;

/** Whether there is anything to say about how long. */
export const statesExperience = (profile: CoachProfile) => hasHistory(profile) || profile.experience_years != null;
