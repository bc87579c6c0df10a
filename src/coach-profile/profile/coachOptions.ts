/*
 * Lists the languages, age groups, skill levels and sports that a coach can choose from. Each
 * label is also the stored value, so rewording one leaves profiles with the old text without a
 * matching option.
 */
import { sports } from '@/core/domain/sports';
import { type Choice } from '@/ui/form/ChoiceRow';

/** The profile stores what is shown. */
const options = (...labels: string[]): Choice<string>[] => labels.map((label) => ({ label, value: label }));

export const COACH_LANGUAGES = options(
  'English',
  'Hindi',
  'Marathi',
  'Kannada',
  'Tamil',
  'Telugu',
  'Malayalam',
  'Gujarati',
  'Bengali',
  'Punjabi',
);

export const COACH_AGE_GROUPS = options('Kids', 'Teens', 'Adults', 'Competitive juniors', 'Professionals');

export const COACH_SKILL_LEVELS = options('Beginner', 'Intermediate', 'Advanced', 'Competitive', 'Professional');

export const COACH_SPORT_OPTIONS: Choice<string>[] = sports.map(({ name, icon }) => ({
  label: name,
  value: name,
  icon,
}));
