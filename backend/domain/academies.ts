/*
 * Gives players their view of academies: one by its id, a search by text, and a short list for the
 * home screen. Both lists start from the academies open to players and turn the records into
 * public ones before they filter and sort, so they can match and rank only by what a player may
 * see. Nothing is stored; ratings are counted afresh for every academy at each call.
 */
import { type Academy, type Branch, type PublicBranch } from '@/core/api/records/academy';
import { getMatchScore } from '@/core/domain/matchScore';
import { positionOf } from '@/core/domain/positionOf';
import { sportsMatch } from '@/core/domain/sports';
import { type AcademyRecord } from '@backend/records/academies';
import { Refusal } from '@backend/refusal';
import { type State } from '@backend/state';
import { contains, plain } from '@backend/texts';

import { isOpenToPlayers } from './academyStatus';
import { ratingsOf } from './ratings';

/** An academy that everyone may see. */
export function approvedAcademy(state: State, academyId: string) {
  const academy = state.academies.find(({ id }) => id === academyId);
  // An unknown id gives undefined here, which isn't 'approved' either, so a missing academy and an
  // unapproved one get the same answer.
  if (academy?.onboarding_status !== 'approved') throw new Refusal(404, 'This academy is not available.');
  return academy;
}

export function publicAcademy(state: State, academy: AcademyRecord): Academy {
  const ratings = ratingsOf(state, academy.id);
  // Ratings of 5 and 4 add up to 9 and give 4.5. Without ratings the average is null, since 0 / 0
  // would be NaN.
  const stars = ratings.reduce((sum, { rating }) => sum + rating, 0);
  // The first branch counts as the primary one, so the order of the branches carries meaning.
  const [branch] = academy.branches;
  return {
    id: academy.id,
    name: academy.name,
    sport_type: academy.sport_type,
    description: academy.description,
    onboarding_status: academy.onboarding_status,
    operational_status: academy.operational_status,
    profile_image_url: academy.profile_image_url,
    background_image_url: academy.background_image_url,
    average_rating: ratings.length > 0 ? stars / ratings.length : null,
    review_count: ratings.length,
    cash_payments_enabled: academy.cash_payments_enabled,
    primary_branch: branch ? publicBranch(branch) : null,
  };
}

const publicBranch = ({ name, city, state, postal_code, latitude, longitude }: Branch): PublicBranch => ({
  name,
  city,
  state,
  postal_code,
  latitude,
  longitude,
});

type Search = { sport_type?: string; city?: string; q?: string };

const openAcademies = (state: State) =>
  state.academies.filter(isOpenToPlayers).map((academy) => publicAcademy(state, academy));

/** By sport, by city, and by words in their name, sports, description or place: what fits best comes first. */
export function searchAcademies(state: State, { sport_type = '', city = '', q = '' }: Search) {
  const found = openAcademies(state).filter(
    ({ sport_type: sports, primary_branch: place }) => contains(sports, sport_type) && contains(place?.city, city),
  );
  const query = plain(q);
  // Without words there is no score to sort by, and the academies keep the order of the state.
  if (!query) return found;
  return found
    .map((academy) => ({ academy, score: scoreOf(academy, query) }))
    .filter(({ score }) => score > 0)
    .toSorted((one, other) => other.score - one.score)
    .map(({ academy }) => academy);
}

function scoreOf({ name, sport_type, description, primary_branch: place }: Academy, query: string) {
  // Missing parts of the place do no harm: join writes null and undefined as empty text.
  const texts = [name, sport_type, description, place?.name, place?.city, place?.state, place?.postal_code];
  return getMatchScore(plain(texts.join(' ')), plain(name), query);
}

type HomeSearch = { sport_type?: string; latitude?: number; longitude?: number; limit: number };

const byRating = (a: Academy, b: Academy) => (b.average_rating ?? 0) - (a.average_rating ?? 0);

/** The nearest first, or the best rated for who says nothing of the own position. */
export function homeAcademies(state: State, { sport_type, latitude, longitude, limit }: HomeSearch) {
  const byDistance = (a: Academy, b: Academy) => distance(a) - distance(b);
  // One coordinate alone is not a position; the list then goes by rating.
  const hasPosition = latitude !== undefined && longitude !== undefined;

  /** In degrees, good enough for an order. */
  const distance = ({ primary_branch }: Academy) => {
    const place = positionOf(primary_branch);
    // Larger than the distance between two points on the map can get (about 402 degrees), so
    // academies without a position come last.
    if (!hasPosition || !place) return 999;
    // Degrees of longitude get narrower away from the equator: at latitude 60 the cosine is 0.5,
    // so 2 degrees east count like 1 degree north.
    const shrinking = Math.cos((latitude * Math.PI) / 180);
    return Math.hypot(place.latitude - latitude, (place.longitude - longitude) * shrinking);
  };

  return openAcademies(state)
    .filter((academy) => !sport_type || sportsMatch(academy.sport_type, sport_type))
    .toSorted(hasPosition ? byDistance : byRating)
    .slice(0, limit);
}
