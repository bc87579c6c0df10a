import { addressOf } from '@/core/navigation/address';
import { sessionOn } from '@backend/domain/attendance';
import { batchId } from '@backend/seed/batches';
import { playerId } from '@backend/seed/players';
import { recordOf, type State } from '@backend/state';
import { type ScreensIn } from '@e2e/phone/tour';

function rosterIn(state: State) {
  const batch = recordOf(state.batches, batchId('monsoon', 'Under 16, evening'));
  const { id: sessionId } = sessionOn(state, batch, state.clock.date());
  const { academy_id: academyId, name: batchName, schedule_summary: batchSchedule, sport_type: sport } = batch;
  const params = { academyId, batchId: batch.id, batchName, sessionId, sport, batchSchedule };
  return addressOf({ pathname: '/coach-attendance', params });
}

export const partner: ScreensIn = (state) => {
  const roster = rosterIn(state);
  const { full_name } = recordOf(state.players, playerId('Zoya Sheikh'));
  return {
    coach: ['/batches', '/batches > History', roster, `${roster} > Mark ${full_name} present > Undo ${full_name}`],
    admin: [roster],
  };
};
