import { type TrainingSession } from '@/core/api/records/attendance';
import { type AttendanceEntry } from '@/core/api/records/playerHistory';
import { type StaffRecord } from '@backend/records/staff';
import {
  type AttendanceMark,
  type BatchRecord,
  type EnrollmentRecord,
  type SessionRecord,
} from '@backend/records/training';
import { Refusal } from '@backend/refusal';
import { itemsWith, recordOf, type State } from '@backend/state';

import { scheduleIn } from './batches';
import { statusOf } from './enrollments';
import { tellPlayer } from './notifications';

type SessionSearch = Partial<Pick<TrainingSession, 'batch_id' | 'session_date' | 'status'>>;

/** An academy's sessions, past ones too. One that nobody came to was never held. */
export function sessionsOf(state: State, academyId: string, search: SessionSearch = {}): TrainingSession[] {
  const attended = new Set(state.attendance.map(({ session_id }) => session_id));
  const today = state.clock.date();
  return state.sessions
    .filter(
      ({ academy_id, batch_id, session_date }) =>
        academy_id === academyId &&
        batch_id === (search.batch_id ?? batch_id) &&
        session_date === (search.session_date ?? session_date),
    )
    .map(({ academy_id: _academy, ...session }) => ({
      ...session,
      status:
        session.session_date < today && attended.has(session.id) ? ('completed' as const) : ('scheduled' as const),
    }))
    .filter(({ status }) => status === (search.status ?? status));
}

type Times = Pick<TrainingSession, 'starts_at' | 'ends_at'>;

const existingSession = (state: State, { id }: BatchRecord, day: string) =>
  itemsWith(state.sessions, 'batch_id', id).find(({ session_date }) => session_date === day);

/** The batch's session of a day, which the first mark may make. */
export const sessionOn = (state: State, batch: BatchRecord, day: string, times: Partial<Times> = {}) =>
  existingSession(state, batch, day) ?? startSession(state, batch, day, times);

/** One a batch and day. */
export function startSession(state: State, batch: BatchRecord, day: string, times: Partial<Times> = {}) {
  if (existingSession(state, batch, day)) throw new Refusal(409, 'This batch has a session on that day already.');
  const { starts_at, ends_at } = { ...scheduleIn(batch), ...times };
  const { id: batch_id, academy_id } = batch;
  const session: SessionRecord = { id: state.newId(), academy_id, batch_id, session_date: day, starts_at, ends_at };
  state.sessions.push(session);
  return session;
}

export const markIn = (state: State, session: SessionRecord | undefined, enrollment: EnrollmentRecord) =>
  itemsWith(state.attendance, 'enrollment_id', enrollment.id).find((mark) => mark.session_id === session?.id);

/** Says that the player of a plan has used a session of another one for this training. Nobody trains twice. */
export function otherMarkOf(state: State, session: SessionRecord | undefined, { id, player_id }: EnrollmentRecord) {
  const other = itemsWith(state.attendance, 'session_id', session?.id ?? '')
    .map(({ enrollment_id }) => recordOf(state.enrollments, enrollment_id))
    .find((enrollment) => enrollment.player_id === player_id && enrollment.id !== id);
  return other && `Marked present with another plan, “${recordOf(state.plans, other.plan_template_id).name}”.`;
}

export function markPresent(state: State, member: StaffRecord, session: SessionRecord, enrollment: EnrollmentRecord) {
  if (enrollment.academy_id !== session.academy_id) throw new Refusal(404, 'This player does not train here.');
  if (markIn(state, session, enrollment)) throw new Refusal(409, 'This player has been marked already.');
  if (statusOf(state, enrollment) !== 'active') {
    throw new Refusal(409, 'This plan has expired or has no sessions left.');
  }
  return addMark(state, member, session, enrollment);
}

/** Also long after the session. */
export function addMark(state: State, member: StaffRecord, session: SessionRecord, enrollment: EnrollmentRecord) {
  const obstacle = otherMarkOf(state, session, enrollment);
  if (obstacle) throw new Refusal(409, obstacle);
  const { academy_id, id: session_id, batch_id } = session;
  const mark: AttendanceMark = {
    id: state.newId(),
    academy_id,
    session_id,
    enrollment_id: enrollment.id,
    status: 'present',
    notes: null,
    created_at: state.clock.instant(),
    marked_by_id: member.user_id ?? '',
    marked_by_role: member.staff_role,
  };
  state.attendance.push(mark);
  const { full_name } = recordOf(state.players, enrollment.player_id);
  tellPlayer(state, enrollment.player_id, {
    notification_type: 'attendance_marked',
    title: `${full_name.split(' ')[0]} was at training`,
    body: `${recordOf(state.batches, batch_id).name}: marked present by ${recordOf(state.logins, mark.marked_by_id).full_name}.`,
    academy_id,
    enrollment_id: enrollment.id,
  });
  return mark;
}

/** Gives the session back to the plan. */
export const undoMark = (state: State, markId: string) => {
  state.attendance = state.attendance.filter(({ id }) => id !== markId);
};

/** The marks of these enrollments, the newest first. */
export const attendanceOf = (state: State, enrollmentIds: string[]): AttendanceEntry[] =>
  state.attendance
    .filter(({ enrollment_id }) => enrollmentIds.includes(enrollment_id))
    .map((mark) => {
      const session = recordOf(state.sessions, mark.session_id);
      const batch = recordOf(state.batches, session.batch_id);
      return {
        attendance_record_id: mark.id,
        enrollment_id: mark.enrollment_id,
        status: mark.status,
        batch_name: batch.name,
        session_date: session.session_date,
        starts_at: session.starts_at,
        ends_at: session.ends_at,
        marked_at: mark.created_at,
        marked_by_role: mark.marked_by_role,
        marked_by_name: recordOf(state.logins, mark.marked_by_id).full_name,
        sport_type: batch.sport_type,
      };
    })
    .toSorted((a, b) => (placeOf(a) < placeOf(b) ? 1 : -1));

const placeOf = ({ session_date, marked_at }: AttendanceEntry) => session_date + marked_at;
