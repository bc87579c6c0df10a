import { type Tournament } from '@/core/api/records/tournament';
import { calculateAge, parseIsoDate } from '@/core/calendar';

/** A player's profile, or whoever else is to enter. */
export type Candidate = { gender?: string | null; date_of_birth?: string | null };

type Categories = Pick<Tournament, 'gender_category' | 'age_category' | 'start_date'>;

const plain = (text: string | null | undefined) => (text ?? '').trim().toLowerCase();

/** Only these two can enter a tournament that isn't open to all. Older profiles spell them differently. */
export function normalizePlayerGender(gender: string | null | undefined) {
  if (['male', 'men', "men's"].includes(plain(gender))) return 'male';
  return ['female', 'women', "women's"].includes(plain(gender)) ? 'female' : undefined;
}

const genderMessages = {
  male: 'This tournament is for male players only.',
  female: 'This tournament is for female players only.',
  mixed: 'This tournament requires a male and female pairing.',
  open: '',
};

const normalizeTournamentGenderCategory = (category: string | null | undefined) =>
  (['male', 'female', 'mixed'] as const).find((known) => known === plain(category)) ?? 'open';

export function isTournamentGenderEligibleForPlayer(player: Candidate | undefined, tournament: Categories) {
  const category = normalizeTournamentGenderCategory(tournament.gender_category);
  const gender = normalizePlayerGender(player?.gender);
  return category === 'open' || (gender !== undefined && (category === 'mixed' || category === gender));
}

export const getTournamentGenderEligibilityMessage = ({ gender_category }: Pick<Categories, 'gender_category'>) =>
  genderMessages[normalizeTournamentGenderCategory(gender_category)];

const isOpenToAllAges = (category: string | null | undefined) => ['', 'open'].includes(plain(category));

/** The age on the first day of play decides. Who has none that can be read stays out, unless all ages may enter. */
export function isTournamentAgeEligibleForPlayer(player: Candidate | undefined, tournament: Categories) {
  if (isOpenToAllAges(tournament.age_category)) return true;
  const birth = parseIsoDate(player?.date_of_birth);
  const start = parseIsoDate(tournament.start_date);
  return (
    birth !== undefined && start !== undefined && admits(plain(tournament.age_category), calculateAge(birth, start))
  );
}

/** "U12", or an age range such as "10-14". A category in other words admits every age. */
function admits(category: string, age: number) {
  if (category === 'senior') return age >= 18;
  if (category === 'masters') return age >= 35;
  const [, limit] = /^u(\d+)$/.exec(category) ?? [];
  if (limit) return age < Number(limit);
  const [, from, to] = /(\d+)\s*-\s*(\d+)/.exec(category) ?? [];
  return !from || (Number(from) <= age && age <= Number(to));
}

export const getTournamentAgeEligibilityMessage = ({ age_category }: Pick<Categories, 'age_category'>) =>
  isOpenToAllAges(age_category) ? '' : `This tournament is for ${age_category.trim()} age category players only.`;

/** Why the player may not enter; empty for one who may. */
export function getTournamentEligibilityIssue(player: Candidate | undefined, tournament: Categories) {
  if (!isTournamentGenderEligibleForPlayer(player, tournament)) {
    return normalizePlayerGender(player?.gender)
      ? getTournamentGenderEligibilityMessage(tournament)
      : 'Add gender to this player profile before registering for gender-restricted tournaments.';
  }
  if (isTournamentAgeEligibleForPlayer(player, tournament)) return '';
  return player?.date_of_birth
    ? getTournamentAgeEligibilityMessage(tournament)
    : 'Add date of birth to this player profile before registering for age-restricted tournaments.';
}

/** Why the player may not join the captain's team; empty for one who may. Mixed teams pair the genders. */
export function getTeammateIssue(player: Candidate, captain: Candidate | undefined, tournament: Categories) {
  const isPair =
    normalizeTournamentGenderCategory(tournament.gender_category) !== 'mixed' ||
    normalizePlayerGender(player.gender) !== normalizePlayerGender(captain?.gender);
  return (
    getTournamentEligibilityIssue(player, tournament) ||
    (isPair ? '' : getTournamentGenderEligibilityMessage(tournament))
  );
}

export const isTournamentEligibleForPlayer = (player: Candidate | undefined, tournament: Categories) =>
  getTournamentEligibilityIssue(player, tournament) === '';
