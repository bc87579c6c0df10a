import { randomInt } from 'node:crypto';

import { type Code } from '@backend/records/logins';
import { Refusal } from '@backend/refusal';
import { type State } from '@backend/state';

const TEN_MINUTES = 600_000;

export const createCode = (state: State): Code => ({
  digits: String(randomInt(1_000_000)).padStart(6, '0'),
  expires_at: state.clock.now() + TEN_MINUTES,
  tries_left: 5,
});

/** It may come again: the answer to who sent it may have got lost. */
export function checkCode(state: State, code: Code | null | undefined, digits: string) {
  const isGood = code && code.tries_left > 0 && code.expires_at > state.clock.now();
  if (isGood && code.digits === digits) return;
  if (isGood) code.tries_left -= 1;
  throw new Refusal(422, 'This code is wrong or has expired. Check it, or ask for a new one.');
}
