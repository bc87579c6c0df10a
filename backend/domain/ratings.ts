import { type AcademyRating } from '@/core/api/records/academy';
import { recordOf, type State } from '@backend/state';

import { photoOf } from './players';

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
