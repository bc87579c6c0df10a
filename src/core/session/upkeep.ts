import { type TokenHandler, type UnauthorizedHandler } from '@/core/api/client';

import { type AuthSession } from './authSession';
import { isUpToDate } from './buildSession';
import { type Farewells } from './farewells';
import { type HeldSession } from './heldSession';
import { type createRenewal, MARGIN } from './renewal';
import { type createSynchronisation } from './synchronisation';

export type UpkeepWorld = {
  held: HeldSession;
  farewells: Farewells;
  renewal: ReturnType<typeof createRenewal>;
  synchronisation: ReturnType<typeof createSynchronisation>;
  setTokenHandler: (handler?: TokenHandler) => void;
  setUnauthorizedHandler: (handler?: UnauthorizedHandler) => void;
  setForbiddenHandler: (handler?: () => void) => void;
  /** Answers how to stop listening. */
  onForeground: (listener: () => void) => () => void;
  /** Deletes the documents and pictures of this phone's users that are older than this, in ms. */
  clearTraces: (age?: number) => Promise<void>;
  /** Deletes what has been searched for on this phone. */
  clearSearches: () => Promise<void>;
  now: () => number;
  warn: (message: string, reason?: unknown) => void;
};

/** In ms. */
const RESTORE_TIMEOUT = 8000;
/** In ms, how long the start waits for a new token. The brand moves for a little longer in any case. */
const RENEWAL_PATIENCE = 1900;
/** A timer that is set to more ends at once. */
const LONGEST_TIMER = 2 ** 31 - 1;
const DAY = 86_400_000;

const ignore = () => undefined;

/** Restores the session of the last run, and looks after the one that there is. Answers how to stop. */
export function startUpkeep({
  held,
  farewells,
  renewal,
  synchronisation,
  setTokenHandler,
  setUnauthorizedHandler,
  setForbiddenHandler,
  onForeground,
  clearTraces,
  clearSearches,
  now,
  warn,
}: UpkeepWorld) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let shown: AuthSession | undefined;
  let login = 0;
  let isStopped = false;

  const planRenewal = ({ accessToken, expiresAt }: AuthSession) => {
    const left = expiresAt - now();
    // One that lives shorter than the margin would be renewed without a pause.
    const wait = left > MARGIN ? left - MARGIN : Math.max(0, left / 2);
    timer = setTimeout(
      () => (wait > LONGEST_TIMER ? shown && planRenewal(shown) : void renewal.renew(accessToken)),
      Math.min(wait, LONGEST_TIMER),
    );
  };

  const followShown = () => {
    const { session, login: newest } = held.getState();
    if (session === shown) return;
    // Whoever uses this phone next must not find them.
    if (shown && (!session || login !== newest)) {
      clearSearches().catch(ignore);
      clearTraces().catch(ignore);
    }
    login = newest;
    const isRenewed = session?.accessToken !== shown?.accessToken;
    const hasMoved = session?.academyId !== shown?.academyId;
    shown = session;
    clearTimeout(timer);
    if (!session) return;
    planRenewal(session);
    // Its successor brings all of them up to date.
    if (renewal.hasRunOut(session)) return;
    synchronisation.photo(session).catch(ignore);
    if (isUpToDate(session)) return;
    if (isRenewed || hasMoved) synchronisation.academy().catch(ignore);
    if (isRenewed) synchronisation.players().catch(ignore);
  };

  const welcomeBack = async () => {
    held.settleNow();
    farewells.sendNow();
    const before = held.newest();
    await renewal.renewInTime();
    const session = held.newest();
    // A new token brings both up to date by itself, now or later.
    if (!session || session.accessToken !== before?.accessToken || renewal.hasRunOut(session)) return;
    synchronisation.academy().catch(ignore);
    synchronisation.players().catch(ignore);
  };

  async function restore() {
    const begun = now();
    let restored: AuthSession | undefined;
    try {
      const [takeUp] = (await within(RESTORE_TIMEOUT, Promise.all([held.restore(), farewells.resume()]))) ?? [];
      if (!takeUp) warn('Auth session restoration timed out; continuing without a restored session.');
      takeUp?.();
      restored = held.newest();
      // The app may have ended in the middle of a sign-out.
      if (farewells.includes(held.newest()?.refreshToken)) await held.end();
      // A network that is slow, or none, holds nobody back: what they ask for waits for the new token.
      await within(begun + RENEWAL_PATIENCE - now(), renewal.renewInTime());
    } catch (reason) {
      warn('Auth session restoration failed; continuing without a restored session.', reason);
    }
    if (!isStopped) held.endLoading();
    // Visitors search, too: theirs stay.
    if (restored && !held.isOwn(restored.accessToken)) await clearSearches().catch(ignore);
    // The login may have ended while the app was closed, or the app before all was deleted.
    await clearTraces(held.newest() ? DAY : undefined);
  }

  setTokenHandler(renewal.newestToken);
  setUnauthorizedHandler(renewal.replaceRefused);
  // Whoever has been removed from an academy, has lost a right there, or has handed over a player, leaves their screens
  // at once. Should that question be refused too, it isn't put again: the client takes it for the one under way.
  setForbiddenHandler(() => {
    synchronisation.academy().catch(ignore);
    synchronisation.players().catch(ignore);
  });
  const stopFollowing = held.subscribe(followShown);
  const stopWelcoming = onForeground(() => void welcomeBack());
  restore().catch(ignore);

  return () => {
    isStopped = true;
    clearTimeout(timer);
    stopFollowing();
    stopWelcoming();
    setTokenHandler();
    setUnauthorizedHandler();
    setForbiddenHandler();
  };
}

/** Answers nothing when it takes longer than this, in ms. */
async function within<Answer>(patience: number, task: Promise<Answer>) {
  let timeout: ReturnType<typeof setTimeout> | undefined;
  const end = new Promise<undefined>((resolve) => {
    timeout = setTimeout(() => resolve(undefined), patience);
  });
  try {
    return await Promise.race([task, end]);
  } finally {
    clearTimeout(timeout);
  }
}
