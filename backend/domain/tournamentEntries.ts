import { type EntryParticipant, type TournamentEntry } from '@/core/api/records/tournament';
import { Refusal } from '@backend/refusal';
import { recordOf, type State } from '@backend/state';

import { type Login } from './logins';
import { ownPlayer, profileFor } from './players';

export type TournamentEntryRecord = Omit<TournamentEntry, 'participants'> & {
  tournament_id: string;
  participants: Pick<EntryParticipant, 'id' | 'player_id' | 'role' | 'status'>[];
};

/** Answers an invitation to a team, for the player whom it invites. */
export function answerInvitation(state: State, login: Login, invitationId: string, accept: boolean) {
  const entry = state.tournamentEntries.find(({ participants }) => participants.some(({ id }) => id === invitationId));
  const invitation = entry?.participants.find(({ id }) => id === invitationId);
  if (!entry || !invitation) throw new Refusal(404, 'This invitation is not available.');
  ownPlayer(state, login, invitation.player_id);
  if (invitation.status !== 'pending') throw new Refusal(409, 'This invitation has been answered or withdrawn.');
  invitation.status = accept ? 'accepted' : 'declined';
  return entryFor(state, login, entry);
}

const entryFor = (state: State, login: Login, { tournament_id: _tournament, ...entry }: TournamentEntryRecord) => ({
  ...entry,
  participants: entry.participants.map((participant): EntryParticipant => {
    const player = profileFor(state, login, recordOf(state.players, participant.player_id));
    return {
      ...participant,
      player_name: player.full_name,
      player_gender: player.gender,
      player_is_minor: player.is_minor,
      player_date_of_birth: player.date_of_birth,
      player_profile_image_url: player.profile_image_url,
    };
  }),
});
