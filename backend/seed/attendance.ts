/*
 * Lets paid players train, and then dispute some of their marks. While events are recorded,
 * `comes` decides day by day who attends, from the sales table and the plans, which must already
 * be in the state. When the past is relived, the events create sessions and marks from those
 * decisions. The corrections look up marks and enrollments inside their events, because these are
 * made only during the replay.
 */
import { markPresent, sessionOn } from '@backend/domain/attendance';
import { requestCorrection, withdrawCorrection } from '@backend/domain/attendanceCorrections';
import { membersWith } from '@backend/domain/rights';
import { type EnrollmentRecord } from '@backend/records/training';
import { recordOf, type State } from '@backend/state';

import { batchId, scheduleOf } from './batches';
import { nameOf, type Sale, sales } from './enrollments';
import { cast } from './logins';
import { type Past } from './past';
import { planId } from './plans';
import { playerId } from './players';
import { seedId } from './seedId';

const weekdays = ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat'];

/** What players say of their last mark. */
const mistakes = [
  ['Zoya Sheikh', 'I was ill that evening, and stayed at home.'],
  ['Ishita Banerjee', 'That was my sister. She came to watch.'],
  ['Rohan Kulkarni', 'I had to leave before we began to play.'],
] as const;

/** Players come three times out of four, and have a session left when their plan ends. */
export function seedAttendance(state: State, { happened }: Past) {
  const today = new Date(state.clock.date()).getUTCDay();
  // The remainder may be negative, and `at` then counts from the end: if today is Tuesday (2),
  // five days ago gives -3, which is Thu. A negative `daysAgo` asks about a coming day.
  const trains = (schedule: string, daysAgo: number) => schedule.includes(weekdays.at((today - daysAgo) % 7)!);
  const visits = new Map<Sale, number>();

  // Counts the visit as it answers, so it may be asked just once per sale and training day, from
  // the oldest day on.
  const comes = (sale: Sale, daysAgo: number) => {
    const { session_count, validity_days } = recordOf(state.plans, planId(sale.academy, sale.plan));
    const count = visits.get(sale) ?? 0;
    const [start, end] = [sale.daysAgo, sale.daysAgo - validity_days];
    // For a sale of 12 days ago, day 12 itself is out, day 11 is missed (23 % 4 is 3), days 10, 9
    // and 8 are attended if the batch trains then, and day 7 is missed again.
    if (daysAgo >= start || daysAgo < end || (start + daysAgo) % 4 === 3 || count >= session_count - 1) return false;
    visits.set(sale, count + 1);
    return true;
  };

  const groups = new Map<string, Sale[]>();
  for (const sale of sales.filter(({ isPaid = true }) => isPaid)) {
    const id = batchId(sale.academy, sale.batch);
    groups.set(id, [...(groups.get(id) ?? []), sale]);
  }

  for (const [id, group] of groups) {
    const [{ academy, batch }] = group as [Sale];
    const { days, end } = scheduleOf(academy, batch);
    for (let daysAgo = Math.max(...group.map((sale) => sale.daysAgo)); daysAgo >= 0; daysAgo -= 1) {
      // Leaves out today's training while it hasn't ended. This comes before `comes` is asked, so
      // that no visit is counted for it.
      if (state.clock.at(-daysAgo, end) > state.clock.instant()) continue;
      const present = trains(days, daysAgo) ? group.filter((sale) => comes(sale, daysAgo)) : [];
      if (present.length === 0) continue;
      happened(daysAgo, end, `training ${id} ${daysAgo}`, () => {
        const session = sessionOn(state, recordOf(state.batches, id), state.clock.date());
        const coach = membersWith(state, session.academy_id, []).at(-1)!;
        for (const sale of present) {
          markPresent(state, coach, session, recordOf(state.enrollments, seedId(nameOf(sale))));
        }
      });
    }
  }

  happened(1, '07:00', 'the sessions of the next days', () => {
    for (const batch of state.batches.filter(({ is_active }) => is_active)) {
      for (let ahead = 0; ahead <= 7; ahead += 1) {
        // The event lies one day back, so `ahead + 1` days from its date is `ahead` days from
        // today.
        if (trains(batch.schedule_summary ?? '', -ahead)) sessionOn(state, batch, state.clock.date(ahead + 1));
      }
    }
  });

  for (const [player, description] of mistakes) {
    happened(0, '00:00', `correction ${player}`, () => {
      const isOwn = ({ player_id }: EnrollmentRecord) => player_id === playerId(player);
      const mark = state.attendance.findLast(({ enrollment_id }) => isOwn(recordOf(state.enrollments, enrollment_id)))!;
      const { batch_id, session_date } = recordOf(state.sessions, mark.session_id);
      requestCorrection(state, {
        player_id: playerId(player),
        enrollment_id: mark.enrollment_id,
        batch_id,
        session_date,
        issue_category: 'marked_incorrect_attendance',
        description,
      });
    });
  }

  happened(5, '09:00', 'a correction that is withdrawn', () => {
    const player_id = playerId('Rohan Kulkarni');
    // Five days ago the player's latest enrollment is the one bought nine days ago for this very
    // batch; his purchases of the last two days come later in the replay.
    const { id } = requestCorrection(state, {
      player_id,
      enrollment_id: state.enrollments.findLast((one) => one.player_id === player_id)!.id,
      batch_id: batchId('nightShuttle', 'After-dinner smash'),
      session_date: state.clock.date(-1),
      issue_category: 'attendance_not_marked',
      description: 'I came, but my name was not called.',
    });
    withdrawCorrection(state, recordOf(state.logins, cast.player.login.id), id);
  });
}
