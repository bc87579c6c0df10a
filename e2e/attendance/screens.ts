import { addressOf } from '@/core/navigation/address';
import { sessionOn } from '@backend/domain/attendance';
import { batchId } from '@backend/seed/batches';
import { playerId } from '@backend/seed/players';
import { recordOf, type State } from '@backend/state';
import { type ScreensIn } from '@e2e/phone/tour';

/** The lists of a batch for today and for yesterday, with a player who has not come, whatever the time of day is. */
export function listsIn(state: State) {
  const batch = recordOf(state.batches, batchId('monsoon', 'Under 16, evening'));
  const { id: sessionId } = sessionOn(state, batch, state.clock.date());
  const { academy_id: academyId, name: batchName, schedule_summary: batchSchedule, sport_type: sport } = batch;
  const { id, full_name: player } = recordOf(state.players, playerId('Aditya Vaidya'));
  state.attendance = state.attendance.filter(
    ({ enrollment_id, session_id }) =>
      recordOf(state.enrollments, enrollment_id).player_id !== id ||
      recordOf(state.sessions, session_id).session_date < state.clock.date(-1),
  );
  const params = { academyId, batchId: batch.id, batchName, sport };
  return {
    player,
    today: addressOf({ pathname: '/coach-attendance', params: { ...params, sessionId, batchSchedule } }),
    yesterday: addressOf({
      pathname: '/partner-past-attendance',
      params: { ...params, sessionDate: state.clock.date(-1) },
    }),
  };
}

export const player: ScreensIn = ({ enrollments }) => {
  const { id } = enrollments.findLast(({ player_id }) => player_id === playerId('Rohan Kulkarni'))!;
  return {
    player: [
      `/request-correction?enrollmentId=${id}`,
      `/request-correction?enrollmentId=${id} > Select batch or academy`,
      '/correction-requests',
      '/correction-requests > View Marked Incorrect Attendance request',
      '/correction-requests > View Attendance Not Marked request',
    ],
    guardian: ['/correction-requests'],
  };
};

export const partner: ScreensIn = (state) => {
  const { player: name, today, yesterday } = listsIn(state);
  const { id } = state.attendanceCorrections.find(({ player_id }) => player_id === playerId('Zoya Sheikh'))!;
  const review = `/partner-correction-detail?requestId=${id}`;
  return {
    coach: ['/batches', '/batches > History', today, `${today} > Mark ${name} present > Undo ${name}`, yesterday],
    admin: [
      today,
      yesterday,
      `${yesterday} > Mark ${name} present > REVIEW & SAVE`,
      '/partner-corrections',
      review,
      `${review} > APPROVE`,
    ],
  };
};
