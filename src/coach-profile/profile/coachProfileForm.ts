import { type Account } from '@/core/api/records/account';
import { type CoachProfile, type CoachProfileChanges } from '@/core/api/records/coachProfile';
import { EMPTY_COACH_PROFILE } from '@/core/domain/emptyCoachProfile';
import { inAnyOrder } from '@/core/domain/lists';
import { textOrNull } from '@/core/format';

type Texts = Record<'city' | 'title' | 'primary_sport' | 'bio' | 'philosophy' | 'education', string>;
type Choices = Pick<CoachProfile, 'languages' | 'sports' | 'age_groups' | 'skill_levels' | 'first_aid_certified'>;

/** What can be entered, under the names of the profile. */
export type CoachProfileForm = Texts & Choices;

export const coachProfileOf = ({ coach_profile }: Account): CoachProfile => ({
  ...EMPTY_COACH_PROFILE,
  ...coach_profile,
});

export function coachProfileFormOf(account: Account): CoachProfileForm {
  const profile = coachProfileOf(account);
  return {
    city: profile.city ?? '',
    languages: profile.languages,
    title: profile.title ?? '',
    primary_sport: profile.primary_sport ?? '',
    sports: profile.sports,
    age_groups: profile.age_groups,
    skill_levels: profile.skill_levels,
    bio: profile.bio ?? '',
    philosophy: profile.philosophy ?? '',
    education: profile.education ?? '',
    first_aid_certified: profile.first_aid_certified,
  };
}

const enteredIn = (form: CoachProfileForm) => ({
  ...form,
  city: textOrNull(form.city),
  title: textOrNull(form.title),
  primary_sport: textOrNull(form.primary_sport),
  bio: textOrNull(form.bio),
  philosophy: textOrNull(form.philosophy),
  education: textOrNull(form.education),
});

/** For finding changes: the order in which options were chosen is none. */
export const comparedIn = (form: CoachProfileForm) => ({
  ...enteredIn(form),
  languages: inAnyOrder(form.languages),
  sports: inAnyOrder(form.sports),
  age_groups: inAnyOrder(form.age_groups),
  skill_levels: inAnyOrder(form.skill_levels),
});

/** What no field shows goes back as it is stored; the names of certificates take the place of those that were. */
export function toCoachProfileChanges(form: CoachProfileForm, stored: CoachProfile): CoachProfileChanges {
  const names = stored.certificates.map(({ name }) => name).filter(Boolean);
  return {
    ...enteredIn(form),
    certifications: names.length > 0 ? names : stored.certifications,
    previous_clubs: textOrNull(stored.previous_clubs),
    achievements: textOrNull(stored.achievements),
  };
}

/** The main sport is always one of those that are coached. */
export const choosePrimarySport = (sport: string, sports: string[]) => ({
  primary_sport: sport,
  sports: sports.includes(sport) ? sports : [sport, ...sports],
});

export const chooseSports = (sports: string[], primary: string) => ({
  sports,
  primary_sport: !primary || sports.includes(primary) ? primary : (sports[0] ?? ''),
});
