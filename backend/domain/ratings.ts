import { type AcademyRating, type NewAcademyRating } from '@/core/api/records/academy';
import { type EnrollmentStatus } from '@/core/api/records/enrollment';
import { type RatingRecord } from '@backend/records/academies';
import { type Login } from '@backend/records/logins';
import { Refusal } from '@backend/refusal';
import { recordOf, type State } from '@backend/state';

import { statusOf } from './enrollments';
import { tellStaff } from './notifications';
import { isMinor, ownPlayer, photoOf } from './players';

/** The newest change first. */
export const ratingsOf = (state: State, academyId: string) =>
  state.ratings
    .filter(({ academy_id }) => academy_id === academyId)
    .toSorted((a, b) => Date.parse(b.updated_at) - Date.parse(a.updated_at));

function ratingFor(state: State, { id, player_id, enrollment_id, rating, comment, updated_at }: RatingRecord) {
  const player = recordOf(state.players, player_id);
  const { plan_template_id } = recordOf(state.enrollments, enrollment_id);
  return {
    id,
    player_id,
    player_name: player.full_name,
    player_profile_image_url: photoOf(state, player),
    plan_name: recordOf(state.plans, plan_template_id).name,
    rating,
    comment,
    updated_at,
  };
}

/** As strangers read it: of a child they get to know the first name alone. */
export function publicRating(state: State, record: RatingRecord): AcademyRating {
  const rating = ratingFor(state, record);
  if (!isMinor(state, recordOf(state.players, record.player_id))) return rating;
  const [player_name = ''] = rating.player_name.split(' ');
  return { ...rating, player_id: null, player_name, player_profile_image_url: null, plan_name: null };
}

const ratingOf = (state: State, playerId: string, academyId: string) =>
  state.ratings.find(({ player_id, academy_id }) => player_id === playerId && academy_id === academyId);

export function ratingBy(state: State, login: Login, playerId: string, academyId: string): AcademyRating | null {
  const rating = ratingOf(state, ownPlayer(state, login, playerId).id, academyId);
  return rating ? ratingFor(state, rating) : null;
}

/** Who has trained there, or is training. */
const mayRate: EnrollmentStatus[] = ['active', 'completed', 'expired'];

export function rate(state: State, login: Login, academyId: string, given: NewAcademyRating): AcademyRating {
  const player = ownPlayer(state, login, given.player_id);
  const enrollment = state.enrollments.find(
    ({ id, player_id, academy_id }) =>
      id === given.enrollment_id && player_id === player.id && academy_id === academyId,
  );
  if (!enrollment || !mayRate.includes(statusOf(state, enrollment))) {
    throw new Refusal(403, 'Only players who have trained at this academy can rate it.');
  }
  const former = ratingOf(state, player.id, academyId);
  const rating: RatingRecord = {
    id: former?.id ?? state.newId(),
    academy_id: academyId,
    updated_at: state.clock.instant(),
    ...given,
  };
  state.ratings = [...state.ratings.filter(({ id }) => id !== rating.id), rating];
  if (!former) {
    tellStaff(state, academyId, ['academy_admin'], {
      notification_type: 'academy_review_received',
      title: 'A new review',
      body: `${publicRating(state, rating).player_name} gave ${rating.rating} of 5 stars.`,
      action_url: '/partner-reviews',
    });
  }
  return ratingFor(state, rating);
}

export function deleteRating(state: State, login: Login, playerId: string, academyId: string) {
  const rating = ratingOf(state, ownPlayer(state, login, playerId).id, academyId);
  state.ratings = state.ratings.filter((other) => other !== rating);
}
