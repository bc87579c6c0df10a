import { type authApi } from '@/core/api/authApi';
import { ApiError } from '@/core/api/client';
import { type notificationApi } from '@/core/api/notificationApi';
import { type AuthTokens, type RegistrationRequest } from '@/core/api/records/account';
import { type PlayerProfile } from '@/core/api/records/player';
import { type AcademyMembership } from '@/core/api/records/staff';
import { type AppVariant } from '@/core/buildConfig';

import { type AuthSession } from './authSession';
import { academyFields, buildSession, playerFields, type SessionSources } from './buildSession';
import { type Farewells } from './farewells';
import { type HeldSession } from './heldSession';
import { OvertakenError } from './OvertakenError';
import { getSessionCompatibilityError } from './roles';

export type OperationsWorld = SessionSources & {
  held: HeldSession;
  farewells: Farewells;
  authApi: Pick<typeof authApi, 'login' | 'register' | 'becomeCoach'>;
  notificationApi: Pick<typeof notificationApi, 'unregisterDevice'>;
  /** What this device has registered for push notifications. */
  pushToken: { read: () => Promise<{ token: string } | undefined>; clear: () => Promise<void> };
  edition: AppVariant;
};

const ignore = () => undefined;

/** Every form that registers somebody has that link. */
const NUMBER_TAKEN =
  'This mobile number already has an account. Enter another number, or choose “Login here” to use that account.';

const isRefusal = (failure: unknown, status: number) => failure instanceof ApiError && failure.status === status;

/**
 * What users do to their session. A failed operation leaves it as it was. What follows from a request takes the access
 * token of that request, and comes to nothing when its login has ended by then.
 */
export function createOperations(world: OperationsWorld) {
  const { held, farewells, authApi, notificationApi, pushToken, edition, ...sources } = world;

  /** Of all who ask for a login, the last one gets it. */
  async function asWished<Answer>(change: (isWanted: () => boolean) => Promise<Answer>) {
    const isWanted = held.wish();
    try {
      return await change(isWanted);
    } catch (failure) {
      throw isWanted() ? failure : new OvertakenError();
    }
  }

  /** Takes the place of whoever was signed in. What can't begin is logged out, once the store is sure not to hold it. */
  async function begin(tokens: AuthTokens, isWanted: () => boolean, replaced?: AuthSession) {
    const isOther = (session?: AuthSession) => session?.refreshToken !== tokens.refresh_token;
    try {
      const session = await buildSession(tokens, sources, replaced);
      const refusal = getSessionCompatibilityError(session, edition);
      if (refusal) throw new ApiError(refusal, 403, 'incompatible_app_role');
      const former = await held.begin(session, isWanted);
      if (former && isOther(former)) void farewells.add(former.refreshToken);
      return session;
    } catch (failure) {
      if (isOther(held.newest())) held.whenSettled(() => void farewells.add(tokens.refresh_token));
      throw failure;
    }
  }

  const signIn = (identifier: string, password: string) =>
    asWished(async (isWanted) => begin(await authApi.login(identifier.trim(), password), isWanted));

  const registerAndSignIn = (registration: RegistrationRequest) =>
    asWished(async (isWanted) => {
      await authApi.register(registration);
      return begin(await authApi.login(registration.email, registration.password), isWanted);
    });

  /** Of a login without a player or an academy nobody can miss anything. A coach needs neither to be somebody. */
  const isUnused = async ({ access_token, primary_role }: AuthTokens) => {
    if (primary_role === 'coach') return false;
    const { playerApi, staffApi } = sources;
    const used = await (primary_role === 'player' ? playerApi.listMine : staffApi.listMyAcademies)(access_token);
    return used.length === 0;
  };

  /**
   * The login that an earlier attempt has left. A family may share its number and its password, so the number alone
   * doesn't say whose login it is.
   */
  async function findOwnLogin({ email, phone, password, primary_role }: RegistrationRequest, taken: unknown) {
    const find = (identifier: string) =>
      authApi.login(identifier, password).catch((failure) => {
        if (isRefusal(failure, 401)) return undefined;
        throw failure;
      });
    const byEmail = await find(email);
    const tokens = byEmail ?? (await find(phone));
    if (!tokens) throw taken;
    try {
      if (tokens.primary_role === primary_role && (byEmail || (await isUnused(tokens)))) return tokens;
      throw byEmail ? taken : new ApiError(NUMBER_TAKEN, 409, 'phone_taken');
    } catch (failure) {
      void farewells.add(tokens.refresh_token);
      throw failure;
    }
  }

  return {
    signIn,
    registerAndSignIn,

    /**
     * Registers, or goes on where an earlier attempt has ended: its login may exist although nobody heard of it, also if
     * the e-mail address or the number has been corrected since.
     */
    registerOrGoOn: (registration: RegistrationRequest) =>
      registerAndSignIn(registration).catch((taken) => {
        if (!isRefusal(taken, 409)) throw taken;
        return asWished(async (isWanted) => begin(await findOwnLogin(registration, taken), isWanted));
      }),

    becomeIndependentCoach: async () => {
      const missing = new ApiError('Login again before changing your account type.', 401, 'authentication_required');
      const session = held.newest();
      if (!session) throw missing;
      const tokens = await authApi.becomeCoach(session.accessToken);
      try {
        const coach = await buildSession(tokens, sources);
        if (!held.isOwn(session.accessToken)) throw new OvertakenError();
        await held.update(session.accessToken, () => coach);
        return coach;
      } catch (failure) {
        // They belong to the sign-in that may go on.
        if (!held.isOwn(session.accessToken)) void farewells.add(tokens.refresh_token);
        throw failure;
      }
    },

    /**
     * Goes on as the grown-up player who takes over a profile. Takes the request that brings the tokens, so that whatever
     * is asked for while it is under way goes first.
     */
    completePlayerAccountClaim: (tokens: AuthTokens | Promise<AuthTokens>) =>
      asWished(async (isWanted) => begin(await tokens, isWanted, held.newest())),

    setActivePlayer: (profile: PlayerProfile | undefined, accessToken: string) =>
      held.update(accessToken, ({ playerId: _id, playerName: _name, playerProfileImageUrl: _photo, ...session }) => ({
        ...session,
        ...(profile && {
          ...playerFields(profile),
          playerIds: [...new Set([...(session.playerIds ?? []), profile.id])],
        }),
      })),

    /**
     * After a change of a player, with the photo as it is now, and the name where that is known to be the newest. One who
     * isn't the active player any more doesn't take the place of who is.
     */
    updateActivePlayer: (
      { id, full_name, profile_image_url }: Pick<PlayerProfile, 'id' | 'profile_image_url'> & Partial<PlayerProfile>,
      accessToken: string,
    ) =>
      held.update(accessToken, (session) => {
        const { playerId = id, playerName } = session;
        if (playerId !== id) return session;
        return {
          ...session,
          playerId,
          playerName: full_name ?? playerName,
          playerProfileImageUrl: profile_image_url ?? null,
        };
      }),

    setAccountProfileImageUrl: (reference: string | null, accessToken: string) =>
      held.update(accessToken, (session) =>
        session.playerId ? { ...session, playerProfileImageUrl: reference } : session,
      ),

    setActiveAcademy: (membership: AcademyMembership, accessToken: string) =>
      held.update(accessToken, (session) => ({
        ...session,
        ...academyFields(membership),
        formerAcademyOwner: false,
      })),

    /** The backend has deleted the account already. */
    completeAccountDeletion: async (accessToken: string) => {
      if (!held.isOwn(accessToken)) return;
      held.wish();
      await pushToken.clear();
      await held.end();
    },

    /** Ends as soon as this device is signed out: a backend out of reach must not hold anyone back. */
    signOut: async () => {
      held.wish();
      const session = held.newest();
      const registration = pushToken.read().catch(ignore);
      try {
        // The store may hold the token before, and a restart must know that one, too.
        await held.end(session && farewells.add(session.refreshToken, held.storedRefreshToken()));
      } finally {
        // Also where the store will forget the session only later.
        const device = await registration;
        await pushToken.clear().catch(ignore);
        if (session && device) void notificationApi.unregisterDevice(device.token, session.accessToken).catch(ignore);
      }
    },
  };
}
