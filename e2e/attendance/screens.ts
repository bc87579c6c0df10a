import { addressOf } from '@/core/navigation/address';
import { sessionOn } from '@backend/domain/attendance';
import { batchId } from '@backend/seed/batches';
import { playerId } from '@backend/seed/players';
import { recordOf, type State } from '@backend/state';
import { type ScreensIn } from '@e2e/phone/tour';

/** The lists of a batch for today and for yesterday. */
function listsIn(state: State) {
  const batch = recordOf(state.batches, batchId('monsoon', 'Under 16, evening'));
  const { id: sessionId } = sessionOn(state, batch, state.clock.date());
  const { academy_id: academyId, name: batchName, schedule_summary: batchSchedule, sport_type: sport } = batch;
  const params = { academyId, batchId: batch.id, batchName, sport };
  return {
    today: addressOf({ pathname: '/coach-attendance', params: { ...params, sessionId, batchSchedule } }),
    yesterday: addressOf({
      pathname: '/partner-past-attendance',
      params: { ...params, sessionDate: state.clock.date(-1) },
    }),
  };
}

export const partner: ScreensIn = (state) => {
  const { today, yesterday } = listsIn(state);
  const { id, full_name } = recordOf(state.players, playerId('Aditya Vaidya'));
  const mark = `Mark ${full_name} present`;
  // Whether this player has come depends on the time at which the tour starts.
  state.attendance = state.attendance.filter(
    ({ enrollment_id, session_id }) =>
      recordOf(state.enrollments, enrollment_id).player_id !== id ||
      recordOf(state.sessions, session_id).session_date < state.clock.date(-1),
  );
  return {
    coach: ['/batches', '/batches > History', today, `${today} > ${mark} > Undo ${full_name}`, yesterday],
    admin: [today, yesterday, `${yesterday} > ${mark} > REVIEW & SAVE`],
  };
};
