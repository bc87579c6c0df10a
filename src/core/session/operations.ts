import { type authApi } from '@/core/api/authApi';
import { ApiError } from '@/core/api/client';
import { type notificationApi } from '@/core/api/notificationApi';
import { type AuthTokens, type RegistrationRequest } from '@/core/api/records/account';
import { type PlayerProfile } from '@/core/api/records/player';
import { type AcademyMembership } from '@/core/api/records/staff';
import { type AppVariant } from '@/core/buildConfig';

import { type AuthSession } from './authSession';
import { academyFields, buildSession, playerFields, type SessionSources } from './buildSession';
import { type HeldSession } from './heldSession';
import { getSessionCompatibilityError } from './roles';

export type OperationsWorld = SessionSources & {
  held: HeldSession;
  authApi: Pick<typeof authApi, 'login' | 'logout' | 'register' | 'becomeCoach'>;
  notificationApi: Pick<typeof notificationApi, 'unregisterDevice'>;
  /** What this device has registered for push notifications. */
  pushToken: { read: () => Promise<{ token: string } | undefined>; clear: () => Promise<void> };
  edition: AppVariant;
};

const ignore = () => undefined;

/** What users do to their session. A failed operation leaves it as it was. */
export function createOperations({ held, authApi, notificationApi, pushToken, edition, ...sources }: OperationsWorld) {
  const logOut = (refreshToken: string) => authApi.logout(refreshToken).catch(ignore);

  const update = async (change: (session: AuthSession) => AuthSession) => {
    const session = held.newest();
    if (session) await held.replace(change(session));
  };

  const begin = (session: AuthSession) =>
    held.begin(session).catch((failure) => {
      void logOut(session.refreshToken);
      throw failure;
    });

  const signIn = async (identifier: string, password: string) => {
    const session = await buildSession(await authApi.login(identifier.trim(), password), sources);
    const refusal = getSessionCompatibilityError(session, edition);
    if (refusal) {
      await logOut(session.refreshToken);
      throw new ApiError(refusal, 403, 'incompatible_app_role');
    }
    return begin(session);
  };

  return {
    signIn,

    registerAndSignIn: async (registration: RegistrationRequest) => {
      await authApi.register(registration);
      return begin(await buildSession(await authApi.login(registration.email, registration.password), sources));
    },

    becomeIndependentCoach: async () => {
      const login = held.login();
      const missing = new ApiError('Login again before changing your account type.', 401, 'authentication_required');
      const session = held.newest();
      if (!session) throw missing;
      const coach = await buildSession(await authApi.becomeCoach(session.accessToken), sources);
      if (held.newest() && held.login() === login) return held.replace(coach);
      void logOut(coach.refreshToken);
      throw missing;
    },

    /** Goes on as the grown-up player who has taken over a profile. */
    completePlayerAccountClaim: async (tokens: AuthTokens) => {
      const former = held.newest();
      const session = await buildSession(tokens, sources, former);
      const refusal = getSessionCompatibilityError(session, edition);
      if (refusal) throw new ApiError(refusal, 403, 'incompatible_app_role');
      await begin(session);
      if (former && former.refreshToken !== session.refreshToken) void logOut(former.refreshToken);
      return session;
    },

    setActivePlayer: (profile?: PlayerProfile) =>
      update(({ playerId: _id, playerName: _name, playerProfileImageUrl: _photo, ...session }) => ({
        ...session,
        ...(profile && playerFields(profile)),
      })),

    setAccountProfileImageUrl: (reference: string | null) =>
      update((session) => (session.playerId ? { ...session, playerProfileImageUrl: reference } : session)),

    setActiveAcademy: (membership: AcademyMembership) =>
      update((session) => ({ ...session, ...academyFields(membership), formerAcademyOwner: false })),

    /** The backend has deleted the account already. */
    completeAccountDeletion: async () => {
      await pushToken.clear();
      await held.end();
    },

    /** Ends as soon as this device is signed out: a backend out of reach must not hold anyone back. */
    signOut: async () => {
      const session = held.newest();
      const registration = pushToken.read().catch(ignore);
      try {
        await held.end();
      } finally {
        // Also where the store will forget the session only later.
        const device = await registration;
        await pushToken.clear().catch(ignore);
        if (session && device) void notificationApi.unregisterDevice(device.token, session.accessToken).catch(ignore);
        if (session) void logOut(session.refreshToken);
      }
    },
  };
}
