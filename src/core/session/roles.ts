/*
 * Answers what a session may see and do from its fields alone, without requests or state. The
 * primary role decides which edition a login fits, while the staff role, together with an academy
 * id, decides what it may do within an academy. The route and the compatibility error build on the
 * same edition check, so a change to the role lists moves both.
 */
import { type PrimaryRole } from '@/core/api/records/account';
import { type AcademyPermissionKey } from '@/core/api/records/staff';
import { type AppVariant } from '@/core/buildConfig';

import { type AuthSession } from './authSession';

/** What a session may do. Without a session, every answer is no. */

const playerRoles: PrimaryRole[] = ['player', 'guardian'];
/**
 * A role in neither list, such as 'platform_admin', fits no edition.
 */
const partnerRoles: PrimaryRole[] = ['academy_owner', 'academy_admin', 'coach'];

export const isPlayerSession = (session?: AuthSession) => Boolean(session && playerRoles.includes(session.primaryRole));

export const isPartnerSession = (session?: AuthSession) =>
  Boolean(session && partnerRoles.includes(session.primaryRole));

export const isSessionCompatibleWithApp = (session: AuthSession | undefined, edition: AppVariant) =>
  edition === 'partner' ? isPartnerSession(session) : isPlayerSession(session);

/** The players for whom the login acts, the active one first. */
export const playersOf = (session: AuthSession | undefined) =>
  isPlayerSession(session) ? [session?.playerId ?? [], session?.playerIds ?? []].flat() : [];

/**
 * False for partner roles even if the session carries player ids, because `playersOf` gives them
 * an empty list.
 */
export const actsForPlayer = (session: AuthSession | undefined, playerId: string) =>
  playersOf(session).includes(playerId);

/**
 * An empty academy id counts as none, here and in the checks below.
 */
export const isIndependentCoach = (session?: AuthSession) => session?.primaryRole === 'coach' && !session.academyId;

export const isAcademyManager = (session?: AuthSession) =>
  Boolean(session?.academyId) && (session?.staffRole === 'academy_owner' || session?.staffRole === 'academy_admin');

/**
 * A missing or empty staff status counts as active; any other value, such as 'pending', shuts the
 * member out.
 */
export const hasActiveAcademyMembership = (session?: AuthSession) =>
  Boolean(session?.academyId) && (session?.academyStaffStatus || 'active') === 'active';

/** An academy that is closing still works; a closed one doesn't. */
export const hasApprovedAcademyAccess = (session?: AuthSession) =>
  hasActiveAcademyMembership(session) &&
  session?.academyOnboardingStatus === 'approved' &&
  session.academyOperationalStatus !== 'closed';

export function hasAcademyPermission(session: AuthSession | undefined, key: AcademyPermissionKey) {
  if (!session?.academyId) return false;
  if (session.staffRole === 'academy_owner') return true;
  // Compared with true itself, so that a text such as 'true' or a missing entry grants nothing.
  return session.staffRole === 'academy_admin' && session.staffPermissions?.[key] === true;
}

/** The first screen of a signed-in user: always one that the session may open. */
export function getInitialAuthenticatedRoute(session: AuthSession, edition: AppVariant) {
  if (!isSessionCompatibleWithApp(session, edition)) return '/welcome';
  if (edition === 'player') return '/(player)/home';
  if (hasApprovedAcademyAccess(session)) {
    // Only the owner is taken to the closure; other staff of a closing academy go on working.
    const isClosing = session.academyOperationalStatus === 'closing' && session.staffRole === 'academy_owner';
    return isClosing ? '/academy-closure' : '/(coach)/home';
  }
  // Has to follow the approval check: what is left here has an academy that is unapproved or
  // closed, or a membership that isn't active.
  if (session.academyId) return '/academy-under-review';
  if (session.primaryRole === 'coach') return '/(coach)/home';
  if (session.primaryRole === 'academy_owner') return session.formerAcademyOwner ? '/account-settings' : '/register';
  // Only an administrator without an academy gets this far.
  return '/staff-activate';
}

/** Why a login can't use this edition; none when it can. */
export function getSessionCompatibilityError(session: AuthSession, edition: AppVariant) {
  // Must come before the edition check, which this role fails in both editions and which would
  // answer with a message about a player or partner account.
  if (session.primaryRole === 'platform_admin') {
    return 'Platform administrators must sign in through the Kevrando Admin web portal.';
  }
  if (!isSessionCompatibleWithApp(session, edition)) {
    return edition === 'partner'
      ? 'This login belongs to a player account without active Partner access.'
      : 'This login belongs to a Kevrando Partner account. Use the Partner app instead.';
  }
  // Asks only for an academy id. An administrator who is pending or inactive passes, and is sent
  // to the review screen by the route.
  if (edition === 'partner' && session.primaryRole === 'academy_admin' && !session.academyId) {
    return 'No active academy access was found for this administrator account.';
  }
  return undefined;
}
