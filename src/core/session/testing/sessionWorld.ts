import { ApiError, type UnauthorizedHandler } from '@/core/api/client';
import { type AuthTokens, type PrimaryRole } from '@/core/api/records/account';
import { type PlayerProfile } from '@/core/api/records/player';
import { type AcademyMembership } from '@/core/api/records/staff';
import { type AppVariant } from '@/core/buildConfig';
import { createSession, type SessionWorld } from '@/core/session/session';

type Login = {
  role: PrimaryRole;
  players?: Partial<PlayerProfile>[];
  academies?: Partial<AcademyMembership>[];
};

type Pair = { signIn: number; access: string; expiresAt: number; refresh: string; next?: Pair; renewedAt?: number };

type Options = {
  edition?: AppVariant;
  /** By the identifier with which each signs in; the password doesn't count. */
  logins?: Record<string, Login>;
  /** Of an access token, in seconds. */
  lifetime?: number;
  /** In ms, how long a renewed refresh token gives the same successors again: the first answer may have been lost. */
  grace?: number;
  /** Called before each answer of the backend and each act of the store: it may wait, or throw. */
  meet?: (what: string) => Promise<void>;
};

/** A phone and a backend, as far as a session has to do with them. */
export function createSessionWorld({
  edition = 'player',
  logins = {},
  lifetime = 900,
  grace = Infinity,
  meet = async () => {},
}: Options) {
  const requests: string[] = [];
  const texts = new Map<string, string>();
  const pairs: Pair[] = [];
  const ended = new Set<number>();
  const owners: string[] = [];
  const foreground = new Set<() => void>();
  let handler: UnauthorizedHandler | undefined;

  const issue = (signIn: number) => {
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
    primary_role: logins[owners[signIn]!]!.role,
    former_academy_owner: false,
  });
  const ownerOf = (accessToken: string) => {
    const pair = pairs.find(({ access }) => access === accessToken);
    return pair && pair.expiresAt > Date.now() ? pair.signIn : undefined;
  };

  /** As the request client does it, with the token of someone who is signed in. */
  async function ask(name: string, accessToken: string, attempt = 1): Promise<Login> {
    await meet(name);
    requests.push(`${name} with ${accessToken}`);
    const signIn = ownerOf(accessToken);
    if (signIn !== undefined) return logins[owners[signIn]!]!;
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
        return answer(issue(owners.push(identifier) - 1));
      },
      refresh: async (refreshToken) => {
        await meet('refresh');
        requests.push(`refresh ${refreshToken}`);
        const pair = pairs.find(({ refresh }) => refresh === refreshToken);
        const isSpent = pair?.renewedAt !== undefined && Date.now() - pair.renewedAt > grace;
        if (!pair || isSpent || ended.has(pair.signIn)) throw new ApiError('Your session has ended.', 401);
        pair.renewedAt ??= Date.now();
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
        return answer(issue(ownerOf(accessToken)!));
      },
      uploadProfileImage: async ({ file_name }, accessToken) => {
        await ask('upload', accessToken);
        return { profile_image_url: `/media/${file_name}` } as Awaited<
          ReturnType<SessionWorld['authApi']['uploadProfileImage']>
        >;
      },
    },
    playerApi: { listMine: async (token) => given((await ask('players', token)).players) },
    staffApi: { listMyAcademies: async (token) => given((await ask('academies', token)).academies) },
    notificationApi: {
      unregisterDevice: async (device, token) => {
        await ask(`unregister ${device}`, token);
      },
    },
    pushToken: { read: async () => ({ token: 'device' }), clear: async () => void requests.push('forget device') },
    readPhoto: async () => undefined,
    setUnauthorizedHandler: (next) => {
      handler = next;
    },
    onForeground: (listener) => {
      foreground.add(listener);
      return () => foreground.delete(listener);
    },
    warn: (message) => void requests.push(message),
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
    signInOf: (accessToken: string) => pairs.find(({ access }) => access === accessToken)?.signIn,
    returnToForeground: () => foreground.forEach((listener) => listener()),
    /** The app starts on this phone. */
    start: () => {
      const session = createSession(world);
      return { ...session, ...session.operations, stop: session.start() };
    },
  };
}

/** A list that is left out can't be loaded. */
function given<Item>(items?: Partial<Item>[]) {
  if (!items) throw new ApiError('out of reach', 0);
  return items as Item[];
}
