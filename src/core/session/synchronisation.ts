import { type authApi } from '@/core/api/authApi';
import { type playerApi } from '@/core/api/playerApi';
import { type PlayerProfile } from '@/core/api/records/player';
import { type AcademyMembership, type StaffPermissions } from '@/core/api/records/staff';
import { type staffApi } from '@/core/api/staffApi';
import { type AppVariant } from '@/core/buildConfig';
import { imageUpload, type PickedImageUpload } from '@/core/device/pickedImage';
import { activePlayerOf } from '@/core/domain/activePlayer';

import { type ActiveAcademy, type ActivePlayer, type AuthSession } from './authSession';
import { academyFields, isActive, playerFields } from './buildSession';
import { type HeldSession } from './heldSession';
import { isPartnerSession } from './roles';

export type SynchronisationWorld = {
  held: HeldSession;
  authApi: Pick<typeof authApi, 'uploadProfileImage'>;
  playerApi: Pick<typeof playerApi, 'listMine'>;
  staffApi: Pick<typeof staffApi, 'listMyAcademies'>;
  /** The photos that this device keeps for players. */
  photos: {
    read: (playerId: string) => Promise<PickedImageUpload | undefined>;
    /** Whether this one has been the photo of its login. */
    wasUploaded: (playerId: string, uri: string) => Promise<boolean>;
    noteUpload: (playerId: string, uri: string) => Promise<void>;
    /** Leaves one that has taken its place. */
    remove: (playerId: string, uri: string) => Promise<void>;
  };
  edition: AppVariant;
};

const noPlayer: Record<keyof ActivePlayer, undefined> = {
  playerId: undefined,
  playerName: undefined,
  playerProfileImageUrl: undefined,
};
const playerKeys = Object.keys(noPlayer) as (keyof ActivePlayer)[];
const noAcademy: Record<keyof ActiveAcademy, undefined> = {
  academyId: undefined,
  academyName: undefined,
  academySportType: undefined,
  academyOnboardingStatus: undefined,
  academyOperationalStatus: undefined,
  academyReviewSubmissionVersion: undefined,
  staffRole: undefined,
  academyStaffStatus: undefined,
  staffPermissions: undefined,
};

/** Keeps the active player and the active academy in step with the backend. */
export function createSynchronisation({ held, authApi, playerApi, staffApi, photos, edition }: SynchronisationWorld) {
  return {
    academy: async () => {
      const session = held.newest();
      if (!session || !isPartnerSession(session)) return;
      const memberships = await staffApi.listMyAcademies(session.accessToken);
      // What was chosen meanwhile stays. A new token or academy has its own list under way.
      if (held.newest() !== session) return;

      const academy =
        memberships.find(({ academy_id }) => academy_id === session.academyId) ??
        memberships.find(isActive) ??
        memberships[0];
      if (!academy) {
        if (!session.academyId) return;
        const formerAcademyOwner = session.staffRole === 'academy_owner' || session.formerAcademyOwner;
        // An administrator of no academy is a coach, as the next token will say.
        const primaryRole = session.primaryRole === 'academy_admin' ? 'coach' : session.primaryRole;
        await held.update(session.accessToken, () => ({ ...session, ...noAcademy, primaryRole, formerAcademyOwner }));
      } else if (!isUnchanged(session, academy)) {
        await held.update(session.accessToken, () => ({ ...session, ...academyFields(academy) }));
      }
    },

    /** Answers the players of the login. */
    players: async () => {
      const session = held.newest();
      if (!session || edition === 'partner') return [];
      const players = await playerApi.listMine(session.accessToken);
      const current = held.newest();
      if (!current || !held.isOwn(session.accessToken)) return [];
      // A player who was chosen or edited meanwhile stays.
      if (playerKeys.some((key) => current[key] !== session[key])) return players;

      const player = activePlayerOf(players, current.playerId);
      const fields = player ? playerFields(player) : noPlayer;
      const playerIds = players.map(({ id }) => id);
      const isNew =
        playerKeys.some((key) => (current[key] ?? null) !== (fields[key] ?? null)) ||
        playerIds.join() !== current.playerIds?.join();
      if (isNew) await held.update(session.accessToken, () => ({ ...current, ...fields, playerIds }));
      return players;
    },

    /** Gives a player who signs in, and has no photo yet, the one that was chosen on this device. */
    photo: async (session: AuthSession) => {
      const { playerId, accessToken } = session;
      if (!playerId || session.playerProfileImageUrl || isPartnerSession(session)) return;
      const photo = await photos.read(playerId);
      if (!photo) return;
      const player = (await playerApi.listMine(accessToken)).find(({ id }) => id === playerId);
      if (!player?.has_login) return;
      const playerProfileImageUrl = player.profile_image_url ?? (await upload(player, photo, accessToken));
      if (!playerProfileImageUrl || held.newest() !== session) return;
      await held.update(accessToken, () => ({ ...session, playerProfileImageUrl }));
    },
  };

  /** Makes it the photo of the login, so it must be the login's own player. */
  async function upload({ id, is_self }: PlayerProfile, photo: PickedImageUpload, accessToken: string) {
    if (!is_self) return undefined;
    // It has been deleted on another phone.
    if (await photos.wasUploaded(id, photo.uri)) {
      await photos.remove(id, photo.uri);
      return undefined;
    }
    const { profile_image_url } = await authApi.uploadProfileImage(imageUpload(photo), accessToken);
    await photos.noteUpload(id, photo.uri);
    return profile_image_url;
  }
}

/** The academy's name and sports alone are no reason to write. */
function isUnchanged(session: AuthSession, membership: AcademyMembership) {
  const { academyName: _name, academySportType: _sports, staffPermissions, ...fields } = academyFields(membership);
  return (
    haveSamePermissions(session.staffPermissions, staffPermissions) &&
    Object.entries(fields).every(([name, value]) => session[name as keyof typeof fields] === value)
  );
}

/** A permission that is missing isn't granted. */
const haveSamePermissions = (first: StaffPermissions = {}, second: StaffPermissions = {}) =>
  Object.keys({ ...first, ...second }).every(
    (key) => Boolean(first[key as keyof StaffPermissions]) === Boolean(second[key as keyof StaffPermissions]),
  );
