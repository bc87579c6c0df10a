/*
 * Has the owner ask, nine days ago, for the closure of an academy; the last service date, 30 days
 * after that request, still lies 21 days ahead.
 */
import { requestClosure } from '@backend/domain/academyClosures';
import { recordOf, type State } from '@backend/state';

import { academyId } from './academies';
import { type Past } from './past';

/** An academy that has begun to close. */
export const seedClosures = (state: State, { happened }: Past) =>
  happened(9, '19:00', 'closure thirdBounce', () => {
    const academy = recordOf(state.academies, academyId('thirdBounce'));
    // Must match the full name of a seeded login exactly.
    const owner = state.logins.find(({ full_name }) => full_name === 'Anita Bose')!;
    requestClosure(state, owner, academy, {
      confirmation_name: academy.name,
      reason: 'The hall is torn down, and no other one is free.',
      last_service_date: state.clock.date(30),
    });
  });
