import { type playerApi } from '@/core/api/playerApi';
import { type AuthTokens } from '@/core/api/records/account';
import { type PlayerProfile } from '@/core/api/records/player';
import { type AcademyMembership } from '@/core/api/records/staff';
import { type staffApi } from '@/core/api/staffApi';
import { activePlayerOf } from '@/core/domain/activePlayer';

import { type ActiveAcademy, type ActivePlayer, type AuthSession } from './authSession';
import { isPartnerSession } from './roles';

export type SessionSources = {
  playerApi: Pick<typeof playerApi, 'listMine'>;
  staffApi: Pick<typeof staffApi, 'listMyAcademies'>;
  now: () => number;
};

const upToDate = new WeakSet<AuthSession>();

/** Whether the backend has just said in which academy or for which player this session is. */
export const isUpToDate = (session: AuthSession) => upToDate.has(session);

/** The session of new tokens, with the active player or academy of the session that it replaces where there is one. */
export async function buildSession(
  tokens: AuthTokens,
  { playerApi, staffApi, now }: SessionSources,
  replaced?: AuthSession,
): Promise<AuthSession> {
  const session = tokenFields(tokens, now());
  if (session.primaryRole === 'platform_admin') return session;
  const complete = (fields?: Partial<AuthSession>) => {
    const completed = { ...session, ...fields };
    upToDate.add(completed);
    return completed;
  };

  if (isPartnerSession(session)) {
    const memberships = await staffApi.listMyAcademies(session.accessToken);
    const active = memberships.filter(isActive);
    const academy =
      active.find((membership) => membership.academy_id === replaced?.academyId) ?? active[0] ?? memberships[0];
    return complete(academy && academyFields(academy));
  }

  // A player can be chosen later; a failure here must not keep anyone out.
  const profiles = await playerApi.listMine(session.accessToken).catch(() => undefined);
  if (!profiles) return session;
  const player = activePlayerOf(profiles, replaced?.playerId);
  return complete({ ...(player && playerFields(player)), playerIds: profiles.map(({ id }) => id) });
}

export const isActive = ({ staff_status }: AcademyMembership) => (staff_status ?? 'active') === 'active';

/** What they don't tell stays as it was: whoever has given an academy away hears so only once. */
export const tokenFields = (tokens: AuthTokens, now: number): AuthSession => ({
  accessToken: tokens.access_token,
  refreshToken: tokens.refresh_token,
  expiresAt: now + tokens.expires_in * 1000,
  primaryRole: tokens.primary_role,
  ...(tokens.former_academy_owner != null && { formerAcademyOwner: tokens.former_academy_owner }),
});

export const playerFields = (profile: PlayerProfile): ActivePlayer => ({
  playerId: profile.id,
  playerName: profile.full_name,
  playerProfileImageUrl: profile.profile_image_url ?? null,
});

export const academyFields = (membership: AcademyMembership): ActiveAcademy => ({
  academyId: membership.academy_id,
  academyName: membership.academy_name,
  academySportType: membership.sport_type,
  academyOnboardingStatus: membership.onboarding_status,
  academyOperationalStatus: membership.operational_status,
  academyReviewSubmissionVersion: membership.review_submission_version,
  staffRole: membership.staff_role,
  academyStaffStatus: membership.staff_status,
  staffPermissions: membership.permissions ?? {},
});
