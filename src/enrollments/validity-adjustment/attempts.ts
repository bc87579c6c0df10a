import { authApi } from '@/core/api/authApi';
import { parseJson } from '@/core/parseJson';
import { within } from '@/core/within';
import { createQueue } from '@/platform/queue';
import { readText, writeText } from '@/platform/secureStore';

import { type Target } from './adjustment';
import { type Ends } from './endDates';

/**
 * A change that was sent, and whose answer nobody has seen. It stays on the phone, over a restart and a log-out, until
 * its account has learned what became of it.
 */
export type Attempt = {
  userId: string;
  target: Target;
  days: number;
  /** From before the change. */
  ends: Ends;
  /** When it was sent, in ms. */
  sentAt: number;
};

const KEY = 'kevrando.partner.validity-attempts';

const readAll = async () => (parseJson(await readText(KEY)) ?? []) as Attempt[];

/** A write begins with what the one before has left. */
const inTurn = createQueue();

const edit = (to: (all: Attempt[]) => Attempt[]) =>
  // Nobody waits for a store that hangs.
  inTurn(() =>
    within(
      3000,
      readAll().then((all) => writeText(KEY, JSON.stringify(to(all)))),
    ),
  );

const isElsewhere = (one: Attempt) => (other: Attempt) =>
  other.userId !== one.userId || other.target.academyId !== one.target.academyId;

/** In place of the account's last one at that academy. Fails where the phone can't keep it: then nothing may be sent. */
export const keepAttempt = (attempt: Attempt) => edit((all) => [...all.filter(isElsewhere(attempt)), attempt]);

/** This one alone: another screen may have made a newer one since. At worst its account hears of it once more. */
export const forgetAttempt = (attempt: Attempt) =>
  edit((all) => all.filter((one) => JSON.stringify(one) !== JSON.stringify(attempt))).catch(() => undefined);

export async function findAttempt(academyId: string, accessToken: string) {
  const here = (await readAll()).filter(({ target }) => target.academyId === academyId);
  if (here.length === 0) return undefined;
  const { user_id } = await authApi.me(accessToken);
  return here.find(({ userId }) => userId === user_id);
}
