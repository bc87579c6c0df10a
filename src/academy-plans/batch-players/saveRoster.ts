import { operationsApi } from '@/core/api/operationsApi';
import { type Batch } from '@/core/api/records/batch';
import { isSame } from '@/core/data/mergeDetails';
import { unlessDone } from '@/core/data/unlessDone';
import { showAlert } from '@/platform/alertDialog';

import { loadMembers, loadRoster, type Roster } from './loadRoster';
import {
  addedPlayers,
  chosenRoster,
  enrollmentToPlayer,
  isElsewhere,
  type RosterChoice,
  type RosterPlayer,
} from './rosterPlayers';

/** Saves a batch's roster, with what colleagues have changed in it meanwhile. */
export async function saveRoster(academyId: string, batch: Batch, choice: RosterChoice, accessToken: string) {
  const placed = await findPlacedSince(addedPlayers(choice), batch, accessToken);
  const left = placed.length > 0 && !(await askToMove(placed, batch)) ? placed.map(idOf) : [];
  const selectedIds = choice.selectedIds.filter((id) => !left.includes(id));

  const newest = await loadMembers(academyId, batch, accessToken);
  const { added, players } = chosenRoster(newest, { ...choice, selectedIds });
  const ids = players.map(idOf);
  const saved = await unlessDone(
    operationsApi.updateBatch(academyId, batch.id, { assigned_enrollment_ids: ids }, accessToken),
    async () => {
      const stored = await loadRoster(academyId, batch.id, accessToken);
      return isSame(stored.members.map(idOf).sort(), [...ids].sort()) ? stored.batch : undefined;
    },
  );
  const here = { currentBatchId: saved.id, currentBatchName: saved.name };
  const roster: Roster = { batch: saved, members: players.map((player) => ({ ...player, ...here })) };
  return { roster, hasAdded: added.length > 0 };
}

const idOf = ({ enrollmentId }: RosterPlayer) => enrollmentId;

/** Who has got another batch since the user added them to this one. */
async function findPlacedSince(added: RosterPlayer[], { id }: Batch, accessToken: string) {
  const now = await Promise.all(added.map((player) => operationsApi.getEnrollment(idOf(player), accessToken)));
  return now
    .map(enrollmentToPlayer)
    .filter((player, index) => isElsewhere(player, id) && player.currentBatchId !== added[index]!.currentBatchId);
}

/** Answers whether they shall move to this batch all the same. */
const askToMove = (players: RosterPlayer[], { name }: Batch) =>
  new Promise<boolean>((answer) => {
    const places = players.map(
      ({ playerName, currentBatchName }) =>
        `${playerName} has been assigned to ${currentBatchName ?? 'another batch'}.`,
    );
    const isOne = players.length === 1;
    showAlert(
      isOne ? 'Reassign player?' : 'Reassign players?',
      [...places, `Saving would move the active ${isOne ? 'plan' : 'plans'} to ${name}.`].join('\n'),
      [
        { text: 'Keep current batch', style: 'cancel', onPress: () => answer(false) },
        { text: isOne ? 'Move player' : 'Move players', onPress: () => answer(true) },
      ],
    );
  });
