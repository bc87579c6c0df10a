import { type Account } from '@/core/api/records/account';
import { type CoachProfile } from '@/core/api/records/coachProfile';

export type CoachProfileCompletion = {
  /** 0 to 100. */
  percent: number;
  missing: string[];
};

/** Of the coach's own profile, everything may be missing. */
type Profile = Pick<Account, 'full_name' | 'email_verified' | 'profile_image_url'> & Partial<CoachProfile>;

const isFilled = (text: string | null | undefined) => Boolean(text?.trim());
const isListed = (entries: unknown[] | null | undefined) => Boolean(entries?.length);

/** The weights add up to 100. */
const items: [label: string, weight: number, isDone: (profile: Profile) => boolean][] = [
  ['full name', 5, ({ full_name }) => isFilled(full_name)],
  ['profile photo', 10, ({ profile_image_url }) => Boolean(profile_image_url)],
  ['verify email', 5, ({ email_verified }) => email_verified],
  ['city', 8, ({ city }) => isFilled(city)],
  ['languages', 9, ({ languages }) => isListed(languages)],
  ['coaching title', 9, ({ title }) => isFilled(title)],
  ['primary sport', 10, ({ primary_sport }) => isFilled(primary_sport)],
  ['age groups', 8, ({ age_groups }) => isListed(age_groups)],
  ['skill levels', 8, ({ skill_levels }) => isListed(skill_levels)],
  ['coach bio', 12, ({ bio }) => (bio ?? '').trim().length >= 60],
  ['coaching experience', 16, ({ experiences }) => isListed(experiences)],
];

export function getCoachProfileCompletion(profile: Profile): CoachProfileCompletion {
  const missing = items.filter(([, , isDone]) => !isDone(profile));
  return {
    percent: 100 - missing.reduce((sum, [, weight]) => sum + weight, 0),
    missing: missing.map(([label]) => label),
  };
}
