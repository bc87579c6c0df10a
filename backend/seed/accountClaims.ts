/*
 * Records, two days back, a claim to the grown-up player's account under his guardian's login,
 * which is looked up only when the past is relived.
 */
import { createClaim } from '@backend/domain/accountClaims';
import { recordOf, type State } from '@backend/state';

import { cast } from './logins';
import { type Past } from './past';
import { playerId } from './players';

export function seedAccountClaims(state: State, { happened }: Past) {
  happened(2, '19:30', 'account claim of Anna Varghese', () =>
    createClaim(state, recordOf(state.logins, cast.guardianOfAdult.login.id), playerId('Anna Varghese'), {
      email: 'anna@example.com',
      phone: '+919898989898',
    }),
  );
}
