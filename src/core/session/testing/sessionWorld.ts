import { setImmediate } from 'node:timers/promises';

import { authApi } from '@/core/api/authApi';
import {
  setForbiddenHandler,
  setTokenHandler,
  setUnauthorizedHandler,
  type UnauthorizedHandler,
} from '@/core/api/client';
import { notificationApi } from '@/core/api/notificationApi';
import { playerApi } from '@/core/api/playerApi';
import { staffApi } from '@/core/api/staffApi';
import { type AppVariant } from '@/core/buildConfig';
import { type PickedImageUpload } from '@/core/device/pickedImage';
import { createSession } from '@/core/session/session';
import { createClock } from '@backend/clock';
import { createApi, type LoggedRequest } from '@backend/http/api';
import { cast, PASSWORD } from '@backend/seed/logins';
import { seed } from '@backend/seed/seed';
import { createState, type State } from '@backend/state';

type Options = {
  /** Gives the backend what it knows at first, in place of the whole seed. */
  fill?: (state: State) => void;
  edition?: AppVariant;
  /** Of an access token, in seconds. */
  lifetime?: number;
  /** What this device keeps for players, by their ids. */
  photos?: Record<string, PickedImageUpload>;
  /**
   * Called with each act of the store, as "write", with each request on its way, as "POST /auth/login", and with its
   * answer on the way back, as "answer to POST /auth/login". It may wait, or throw.
   */
  meet?: (what: string) => Promise<void>;
};

const never = () => new Promise<never>(() => {});

/** A phone on which the app runs, against the development backend in the same process. One at a time. */
export function createSessionWorld({
  fill = seed,
  edition = 'player',
  lifetime = 900,
  photos = {},
  meet = async () => {},
}: Options = {}) {
  const state = createState(createClock());
  fill(state);
  state.accessTokenSeconds = lifetime;
  const requests: LoggedRequest[] = [];
  const backend = createApi({ state, requests, meet: async () => {} });
  const texts = new Map<string, string>();
  const uploaded = new Set<string>();
  /** What the app has done on the phone. */
  const deeds: string[] = [];
  let handler: UnauthorizedHandler | undefined;
  let app = { isRunning: false, returnToForeground: new Set<() => void>(), end: () => {} };

  async function send(url: string, { signal: _signal, ...options }: RequestInit) {
    const name = `${options.method} ${new URL(url).pathname.replace('/api/v1', '')}`;
    await meet(name);
    const answer = await backend.request(url, options);
    await meet(`answer to ${name}`);
    return answer;
  }

  const act = async <Answer>(what: string, run: () => Answer) => {
    await meet(what);
    const answer = run();
    // It may complain although it has done its work.
    if (what !== 'read') await meet('done');
    return answer;
  };

  /** The app starts on this phone. */
  const start = () => {
    const run = { isRunning: true, returnToForeground: new Set<() => void>(), end: () => {} };
    const ended = new Promise<never>((_resolve, reject) => {
      run.end = () => {
        run.isRunning = false;
        reject(new Error('The app has ended.'));
      };
    });
    ended.catch(() => undefined);
    app = run;
    const fetchHere = (url: string, options: RequestInit) => {
      const aborted = new Promise<never>((_resolve, reject) => {
        options.signal?.addEventListener('abort', () => reject(new Error('aborted')));
      });
      return Promise.race([send(url, options), ended, aborted]);
    };
    Object.assign(globalThis, { fetch: fetchHere });

    /** What is under way when the app ends never comes back to it, and it begins nothing more. */
    const whileRunning =
      <Args extends unknown[], Answer>(deed: (...args: Args) => Promise<Answer>) =>
      async (...args: Args) => {
        if (!run.isRunning) return never();
        const [result] = await Promise.allSettled([deed(...args)]);
        if (!run.isRunning) return never();
        if (result.status === 'rejected') throw result.reason;
        return result.value;
      };
    const allWhileRunning = <Api extends object>(api: Api) =>
      Object.fromEntries(Object.entries(api).map(([name, deed]) => [name, whileRunning(deed)])) as Api;

    const session = createSession({
      edition,
      now: () => Date.now(),
      authApi: allWhileRunning(authApi),
      playerApi: allWhileRunning(playerApi),
      staffApi: allWhileRunning(staffApi),
      notificationApi: allWhileRunning(notificationApi),
      texts: allWhileRunning({
        readText: (key) => act('read', () => texts.get(key)),
        writeText: (key, text) => act('write', () => void texts.set(key, text)),
        deleteText: (key) => act('delete', () => void texts.delete(key)),
      }),
      pushToken: { read: async () => ({ token: 'device' }), clear: async () => void deeds.push('forget device') },
      photos: {
        read: async (playerId) => photos[playerId],
        wasUploaded: async (_playerId, uri) => uploaded.has(uri),
        noteUpload: async (_playerId, uri) => void uploaded.add(uri),
        remove: async (playerId) => {
          delete photos[playerId];
        },
      },
      clearTraces: async (age) => void deeds.push(age ? 'clear old traces' : 'clear traces'),
      clearSearches: async () => void deeds.push('clear searches'),
      setTokenHandler,
      setUnauthorizedHandler: (next) => {
        handler = next;
        setUnauthorizedHandler(next);
      },
      setForbiddenHandler,
      onForeground: (listener) => {
        run.returnToForeground.add(listener);
        return () => run.returnToForeground.delete(listener);
      },
      warn: (message) => void deeds.push(message),
    });
    session.start();
    return { ...session, ...session.operations };
  };

  const login = (who: keyof typeof cast) => [cast[who].login.email, PASSWORD] as const;

  return {
    state,
    requests,
    texts,
    deeds,
    start,
    /** The system ends the app, which may be in the middle of anything. */
    kill: () => app.end(),
    replaceRefused: (...refusal: Parameters<UnauthorizedHandler>) => handler!(...refusal),
    returnToForeground: () => app.returnToForeground.forEach((listener) => listener()),
    login,
    /** What the backend gives to someone who signs in elsewhere. */
    tokensOf: (who: keyof typeof cast) => authApi.login(...login(who)),
    /** Someone starts the app, and signs in. */
    startAs: async (who: keyof typeof cast) => {
      const started = start();
      while (started.getState().isLoading) await setImmediate();
      await started.signIn(...login(who));
      return started;
    },
    /** How often this was asked, as "POST /auth/refresh". */
    count: (request: string) => requests.filter(({ method, path }) => `${method} ${path}` === request).length,
    /** The sign-in that an access token belongs to; none once that has ended. */
    signInOf: (accessToken = '') => {
      const pair = state.tokens.find(({ access_token }) => access_token === accessToken);
      return pair && !pair.is_revoked ? pair.sign_in_id : undefined;
    },
  };
}
