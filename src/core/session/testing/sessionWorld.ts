import { setImmediate } from 'node:timers/promises';

import { ApiError, type UnauthorizedHandler } from '@/core/api/client';
import { type Account, type AuthTokens, type PrimaryRole } from '@/core/api/records/account';
import { type PlayerProfile } from '@/core/api/records/player';
import { type AcademyMembership } from '@/core/api/records/staff';
import { type AppVariant } from '@/core/buildConfig';
import { type PickedImageUpload } from '@/core/device/pickedImage';
import { createSession, type SessionWorld } from '@/core/session/session';

export type Login = {
  role: PrimaryRole;
  players?: Partial<PlayerProfile>[];
  academies?: Partial<AcademyMembership>[];
};

/** Renewed pairs keep the name of their sign-in. */
type Pair = { signIn: string; access: string; expiresAt: number; refresh: string; next?: Pair };

/** By the identifier with which each signs in; the password doesn't count. */
export type Logins = Record<string, Login>;

type Options = {
  edition?: AppVariant;
  logins?: Logins;
  /** Of an access token, in seconds. */
  lifetime?: number;
  /** What this device keeps for players, by their ids. */
  photos?: Record<string, PickedImageUpload>;
  /** Called before each answer of the backend and each act of the store: it may wait, or throw. */
  meet?: (what: string) => Promise<void>;
};

/** A phone and a backend, as far as a session has to do with them. */
export function createSessionWorld({
  edition = 'player',
  logins = {},
  lifetime = 900,
  photos = {},
  meet = async () => {},
}: Options) {
  const requests: string[] = [];
  const texts = new Map<string, string>();
  const pairs: Pair[] = [];
  const ended = new Set<string>();
  let signIns = 0;
  const foreground = new Set<() => void>();
  let handler: UnauthorizedHandler | undefined;

  const issue = (signIn: string) => {
    const number = pairs.length + 1;
    const pair = {
      signIn,
      access: `access ${number}`,
      refresh: `refresh ${number}`,
      expiresAt: Date.now() + lifetime * 1000,
    };
    pairs.push(pair);
    return pair;
  };
  const answer = ({ access, refresh, expiresAt, signIn }: Pair): AuthTokens => ({
    access_token: access,
    refresh_token: refresh,
    expires_in: (expiresAt - Date.now()) / 1000,
    primary_role: loginOf(signIn).role,
    former_academy_owner: false,
  });
  const nameSignIn = (identifier: string) => `${identifier} ${(signIns += 1)}`;
  const ownerOf = (signIn: string) => signIn.split(' ')[0]!;
  const loginOf = (signIn: string) => logins[ownerOf(signIn)]!;
  const signInOf = (accessToken: string) => pairs.find(({ access }) => access === accessToken)!.signIn;

  /** As the request client does it, with the token of someone who is signed in. */
  async function ask(name: string, accessToken: string, attempt = 1): Promise<Login> {
    await meet(name);
    requests.push(`${name} with ${accessToken}`);
    const { signIn, expiresAt } = pairs.find(({ access }) => access === accessToken)!;
    if (expiresAt > Date.now() && !ended.has(signIn)) return loginOf(signIn);
    const replacement = attempt < 3 && (await handler?.(accessToken, attempt === 1));
    if (!replacement) throw new ApiError('Your session has ended.', 401);
    return ask(name, replacement, attempt + 1);
  }

  const world: SessionWorld = {
    edition,
    now: () => Date.now(),
    texts: {
      readText: async (key) => {
        await meet('read');
        return texts.get(key);
      },
      writeText: async (key, text) => {
        await meet('write');
        texts.set(key, text);
        // It may complain although it has done its work.
        await meet('written');
      },
      deleteText: async (key) => {
        await meet('delete');
        texts.delete(key);
      },
    },
    authApi: {
      register: async ({ email }) => void requests.push(`register ${email}`),
      login: async (identifier) => {
        await meet('login');
        requests.push(`login ${identifier}`);
        if (!logins[identifier]) throw new ApiError('Wrong password.', 401);
        return answer(issue(nameSignIn(identifier)));
      },
      refresh: async (refreshToken) => {
        await meet('refresh');
        requests.push(`refresh ${refreshToken}`);
        const pair = pairs.find(({ refresh }) => refresh === refreshToken);
        if (!pair || ended.has(pair.signIn)) throw new ApiError('Your session has ended.', 401);
        // A renewed refresh token gives the same successors again: the first answer may have been lost.
        pair.next ??= issue(pair.signIn);
        pair.next.expiresAt = Date.now() + lifetime * 1000;
        // The answer may be lost on its way.
        await meet('refreshed');
        return answer(pair.next);
      },
      logout: async (refreshToken) => {
        await meet('logout');
        requests.push(`logout ${refreshToken}`);
        const pair = pairs.find(({ refresh }) => refresh === refreshToken);
        if (pair) ended.add(pair.signIn);
      },
      becomeCoach: async (accessToken) => {
        const login = await ask('become coach', accessToken);
        login.role = 'coach';
        return answer(issue(nameSignIn(ownerOf(signInOf(accessToken)))));
      },
      uploadProfileImage: async ({ file_name }, accessToken) => {
        const { players = [] } = await ask('upload', accessToken);
        const profile_image_url = `/media/${file_name}`;
        for (const player of players) if (player.is_self) player.profile_image_url = profile_image_url;
        return { profile_image_url } as Account;
      },
    },
    playerApi: { listMine: async (token) => given((await ask('players', token)).players) },
    staffApi: { listMyAcademies: async (token) => given((await ask('academies', token)).academies) },
    notificationApi: {
      unregisterDevice: async (device, token) => {
        await ask(`unregister ${device}`, token);
      },
    },
    pushToken: {
      read: async () => ({ token: 'device' }),
      clear: async () => {
        await meet('forget device');
        requests.push('forget device');
      },
    },
    readPhoto: async (playerId) => photos[playerId],
    setUnauthorizedHandler: (next) => {
      handler = next;
    },
    onForeground: (listener) => {
      foreground.add(listener);
      return () => foreground.delete(listener);
    },
    warn: (message) => void requests.push(message),
  };

  /** The app starts on this phone. */
  const start = () => {
    const session = createSession(world);
    return { ...session, ...session.operations, stop: session.start() };
  };

  return {
    world,
    requests,
    texts,
    ask,
    /** Whether the backend still renews the login behind this refresh token. */
    isLive: (refreshToken: string) => {
      const pair = pairs.find(({ refresh }) => refresh === refreshToken);
      return Boolean(pair && !ended.has(pair.signIn));
    },
    /** Begins with the identifier of the login. */
    signInOf,
    replaceRefused: (...refusal: Parameters<UnauthorizedHandler>) => handler!(...refusal),
    returnToForeground: () => foreground.forEach((listener) => listener()),
    start,
    /** Someone starts the app, and signs in. */
    startAs: async (identifier: string) => {
      const app = start();
      while (app.getState().isLoading) await setImmediate();
      await app.signIn(identifier, 'secret');
      return app;
    },
  };
}

/** A list that is left out can't be loaded. */
function given<Item>(items?: Partial<Item>[]) {
  if (!items) throw new ApiError('out of reach', 0);
  return items as Item[];
}
