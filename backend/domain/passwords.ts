import { randomBytes, scryptSync, timingSafeEqual } from 'node:crypto';

import { type Login } from '@backend/records/logins';
import { Refusal } from '@backend/refusal';

/** Cheaper than a real backend's, for the tests sign in hundreds of times. */
const hash = (password: string, salt: string) => scryptSync(password, salt, 32, { N: 1024 });

/** What is kept of a password. */
export function sealPassword(password: string) {
  const salt = randomBytes(16).toString('hex');
  return `${salt}:${hash(password, salt).toString('hex')}`;
}

export function isPassword(password: string, sealed: string) {
  const [salt = '', kept = ''] = sealed.split(':');
  return timingSafeEqual(hash(password, salt), Buffer.from(kept, 'hex'));
}

/** Asked for before what must not be done by whoever finds the phone. A slip of the finger signs nobody out. */
export function checkCurrentPassword({ sealed_password }: Login, password: string) {
  if (!isPassword(password, sealed_password)) throw new Refusal(403, 'The current password is incorrect.');
}
