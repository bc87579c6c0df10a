import { randomUUID } from 'node:crypto';

import { type AcademyRating, type NewAcademyRating } from '@/core/api/records/academy';
import { type EnrollmentStatus } from '@/core/api/records/enrollment';
import { Refusal } from '@backend/refusal';
import { recordOf, type State } from '@backend/state';

import { type Login } from './logins';
import { ownPlayer, photoOf } from './players';

export type RatingRecord = Omit<AcademyRating, 'player_name' | 'player_profile_image_url'> & { academy_id: string };

/** The newest change first. */
export const ratingsOf = (state: State, academyId: string) =>
  state.ratings
    .filter(({ academy_id }) => academy_id === academyId)
    .toSorted((a, b) => Date.parse(b.updated_at) - Date.parse(a.updated_at));

export function publicRating(state: State, rating: RatingRecord): AcademyRating {
  const player = recordOf(state.players, rating.player_id);
  return {
    id: rating.id,
    player_id: player.id,
    player_name: player.full_name,
    player_profile_image_url: photoOf(state, player),
    plan_name: rating.plan_name,
    rating: rating.rating,
    comment: rating.comment,
    updated_at: rating.updated_at,
  };
}

const ratingOf = (state: State, playerId: string, academyId: string) =>
  state.ratings.find(({ player_id, academy_id }) => player_id === playerId && academy_id === academyId);

export function ratingBy(state: State, login: Login, playerId: string, academyId: string) {
  const rating = ratingOf(state, ownPlayer(state, login, playerId).id, academyId);
  return rating ? publicRating(state, rating) : null;
}

/** Who has trained there, or is training. */
const mayRate: EnrollmentStatus[] = ['active', 'completed', 'expired'];

export function rate(state: State, login: Login, academyId: string, { enrollment_id, ...given }: NewAcademyRating) {
  const player = ownPlayer(state, login, given.player_id);
  const enrollment = state.enrollments.find(
    ({ id, player_id, academy_id }) => id === enrollment_id && player_id === player.id && academy_id === academyId,
  );
  if (!enrollment || !mayRate.includes(enrollment.status)) {
    throw new Refusal(403, 'Only players who have trained at this academy can rate it.');
  }
  const rating: RatingRecord = {
    id: ratingOf(state, player.id, academyId)?.id ?? randomUUID(),
    academy_id: academyId,
    plan_name: recordOf(state.plans, enrollment.plan_template_id).name,
    updated_at: state.clock.instant(),
    ...given,
  };
  state.ratings = [...state.ratings.filter(({ id }) => id !== rating.id), rating];
  return publicRating(state, rating);
}

export function deleteRating(state: State, login: Login, playerId: string, academyId: string) {
  const rating = ratingOf(state, ownPlayer(state, login, playerId).id, academyId);
  state.ratings = state.ratings.filter((other) => other !== rating);
}
