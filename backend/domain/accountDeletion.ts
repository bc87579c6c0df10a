import { randomUUID } from 'node:crypto';

import { type AccountDeletion, type DeletionPreview } from '@/core/api/records/account';
import { type Login } from '@backend/records/logins';
import { Refusal } from '@backend/refusal';
import { recordOf, type State } from '@backend/state';

import { abandonApplication } from './academyApplications';
import { handoverOf } from './accountClaimStatus';
import { discardFile } from './files';
import { checkCurrentPassword, sealPassword } from './passwords';
import { leavePlayer, lossesOf } from './playerDeletion';
import { actsFor, ownPlayersOf } from './players';
import { membershipsOf } from './staff';
import { signOutEverywhere } from './tokens';

/** The academies of a login, and those among them that were never approved. */
function ownedBy(state: State, login: Login) {
  const owned = membershipsOf(state, login)
    .filter(({ staff_role, staff_status }) => staff_role === 'academy_owner' && staff_status === 'active')
    .map(({ academy_id }) => recordOf(state.academies, academy_id));
  return { owned, applications: owned.filter(({ approved_at }) => !approved_at) };
}

export function deletionPreview(state: State, login: Login): DeletionPreview {
  const { owned, applications } = ownedBy(state, login);
  const managed = state.players.filter(({ guardian_ids }) => guardian_ids.includes(login.id));
  const left = managed.filter(({ login_id, guardian_ids }) => !login_id && guardian_ids.length === 1);
  const handovers = left.flatMap((player) => handoverOf(state, player) ?? []);
  const open = owned.filter((academy) => academy.operational_status !== 'closed' && !applications.includes(academy));
  return {
    can_delete: open.length + handovers.length === 0,
    deleted_data_categories: [
      'Your name, email address and mobile number',
      'Your profile photo and your password',
      'Your notifications, and this login on every device',
      ...left.map(({ full_name }) => `The profile of ${full_name}, whom nobody else manages`),
      ...ownPlayersOf(state, login).flatMap((self) => lossesOf(state, self, 'Your')),
      ...left.flatMap((player) => lossesOf(state, player, `${player.full_name}’s`)),
      ...applications.map(({ name }) => `The application of ${name}, with its documents`),
    ],
    retained_record_categories: ['Payments and receipts', 'Attendance', 'Tournament entries and results'],
    blockers: [...open.map(({ name }) => `${name} is still yours. Close it, or hand it over first.`), ...handovers],
    managed_player_profile_count: managed.length,
    owned_academies: owned.map(({ name }) => name),
  };
}

/** Other records refer to that of the login, so it stays, without anything that tells who it was. */
export function deleteAccount(state: State, login: Login, password: string): AccountDeletion {
  checkCurrentPassword(login, password);
  const [blocker] = deletionPreview(state, login).blockers;
  if (blocker) throw new Refusal(409, blocker);

  for (const application of ownedBy(state, login).applications) abandonApplication(state, application);
  const players = state.players.filter((player) => actsFor(login, player));
  for (const player of players) leavePlayer(state, player, login);
  for (const member of state.staff) if (member.user_id === login.id) member.status = 'inactive';
  for (const batch of state.batches) if (batch.coach_user_id === login.id) batch.coach_user_id = null;

  signOutEverywhere(state, login);
  const isOfOthers = ({ login_id }: { login_id: string }) => login_id !== login.id;
  state.passwordResets = state.passwordResets.filter(isOfOthers);
  state.contactChanges = state.contactChanges.filter(isOfOthers);
  state.notifications = state.notifications.filter(isOfOthers);
  discardFile(state, login.profile_image_url);
  for (const { document_url } of login.coach_profile?.certificates ?? []) discardFile(state, document_url);
  Object.assign(login, {
    full_name: 'Deleted account',
    email: null,
    email_verified: false,
    phone: null,
    profile_image_url: null,
    coach_profile: null,
    sealed_password: sealPassword(randomUUID()),
  } satisfies Partial<Login>);
  return {
    affected_player_ids: players.map(({ id }) => id),
    message: 'Your login and your personal data have been removed. Thank you for training with Kevrando.',
  };
}
