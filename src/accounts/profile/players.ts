/*
 * Brings a listed player up to date from the session and the account, and puts their management
 * status into words.
 */
import { hasPhotoOfLogin } from '@/accounts/shared/playerPhoto';
import { type Account } from '@/core/api/records/account';
import { type PlayerManagementStatus, type PlayerProfile } from '@/core/api/records/player';
import { lookUp } from '@/core/lookUp';
import { type AuthSession } from '@/core/session/authSession';

/**
 * A listed player as of now: the session hears first of a change of the active player, and the account of the login's
 * new photo.
 */
export function newestOf(player: PlayerProfile, session: AuthSession | undefined, account?: Account): PlayerProfile {
  const { id, full_name, profile_image_url } = player;
  // Undefined means that the account has no say, null that it has no photo. They must stay apart:
  // null clears the listed photo, undefined keeps it.
  const ofLogin = account && hasPhotoOfLogin(player) ? (account.profile_image_url ?? null) : undefined;
  if (id !== session?.playerId) {
    return { ...player, profile_image_url: ofLogin === undefined ? profile_image_url : ofLogin };
  }
  const { playerName = full_name, playerProfileImageUrl } = session;
  // The listed photo is not used for the active player: without one in the session or account the
  // result is null, even if the list still holds '/old'.
  return { ...player, full_name: playerName, profile_image_url: playerProfileImageUrl ?? ofLogin ?? null };
}

const managementLabels: Record<PlayerManagementStatus, string> = {
  guardian_managed_minor: 'Guardian-managed minor',
  guardian_managed_adult: 'Guardian-managed adult',
  claim_pending: 'Account handover pending',
  self_managed: 'Self-managed',
};

export const managementStatusLabel = ({ management_status, is_self, has_login }: PlayerProfile) =>
  lookUp(managementLabels, management_status ?? '') ?? (is_self || has_login ? 'Self-managed' : 'Guardian-managed');
