import { playerApi } from '@/core/api/playerApi';
import { type EntryParticipant } from '@/core/api/records/tournament';
import { tournamentApi } from '@/core/api/tournamentApi';
import { unlessDone } from '@/core/data/unlessDone';
import { readPendingTournamentTeamSetup } from '@/tournaments/shared/pendingTeamSetup';
import { loadAcademyClosure, unlessCancelled } from '@/tournaments/shared/places';

import { type Participation } from './nextAction';

/** What the login holds in a tournament. The scope names the player whose unfinished team this device may know. */
export async function loadParticipation(
  tournamentId: string,
  scope: string,
  accessToken: string,
): Promise<Participation> {
  const [setup, entry, registration, linkedProfiles, academyClosure] = await Promise.all([
    readPendingTournamentTeamSetup(tournamentId, scope),
    tournamentApi.getMyEntry(tournamentId, accessToken),
    tournamentApi.getMyRegistration(tournamentId, accessToken),
    playerApi.listMine(accessToken),
    loadAcademyClosure(tournamentApi.get(tournamentId)),
  ]);
  const activeEntry = unlessCancelled(entry);
  const activeRegistration = unlessCancelled(registration);
  return {
    activeEntry,
    activeRegistration,
    linkedProfiles,
    isRegistrationInProgress: Boolean(setup ?? activeEntry ?? activeRegistration),
    academyClosure,
  };
}

/** Answers the team as it is then; none for who has rejected it. */
export async function answerInvitation(
  tournamentId: string,
  { id }: EntryParticipant,
  accept: boolean,
  accessToken: string,
) {
  const answer = async () => ({ entry: await tournamentApi.acceptInvitation(id, accept, accessToken) });
  const { entry } = await unlessDone(answer(), async () => {
    const latest = await tournamentApi.getMyEntry(tournamentId, accessToken);
    const status = latest?.participants.find((participant) => participant.id === id)?.status;
    const isDone = accept ? status === 'accepted' : status !== 'accepted' && status !== 'pending';
    return isDone ? { entry: latest } : undefined;
  });
  return accept && entry ? entry : undefined;
}
