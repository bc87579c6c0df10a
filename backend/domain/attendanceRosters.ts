import {
  type AttendanceMarking,
  type AttendanceRosterItem,
  type PastAttendanceAdjustment,
  type PastAttendanceRosterItem,
  type PastAttendanceSession,
} from '@/core/api/records/attendance';
import { type Enrollment } from '@/core/api/records/enrollment';
import { sportsMatch } from '@/core/domain/sports';
import { type StaffRecord } from '@backend/records/staff';
import {
  type AttendanceMark,
  type BatchRecord,
  type EnrollmentRecord,
  type SessionRecord,
} from '@backend/records/training';
import { Refusal } from '@backend/refusal';
import { itemsWith, recordOf, type State } from '@backend/state';
import { contains } from '@backend/texts';

import { addMark, markIn, markPresent, otherMarkOf, sessionOn, undoMark } from './attendance';
import { academyEnrollment, statusOf } from './enrollments';

type Search = { q?: string };

/** Whether a plan is one with which its player trains in a batch. */
export const belongsTo = (state: State, batch: BatchRecord, enrollment: EnrollmentRecord) =>
  batch.attendance_mode === 'assigned'
    ? enrollment.assigned_batch_id === batch.id
    : batch.sport_type === null ||
      sportsMatch(recordOf(state.plans, enrollment.plan_template_id).sport_type, batch.sport_type);

const byName = (a: { player_name: string }, b: { player_name: string }) => a.player_name.localeCompare(b.player_name);

const isSought = ({ player_name, player_phone, player_email, plan_name }: Enrollment, { q = '' }: Search) =>
  [player_name, player_phone, player_email, plan_name].some((text) => contains(text, q));

const sessionOfBatch = (state: State, batchId: string, sessionId: string) => {
  const session = state.sessions.find(({ id, batch_id }) => id === sessionId && batch_id === batchId);
  if (!session) throw new Refusal(404, 'This session is not one of the batch.');
  return session;
};

/** Who may come to a session, and who was marked in it, by name. */
export function attendanceRoster(state: State, batchId: string, sessionId: string, search: Search) {
  const batch = recordOf(state.batches, batchId);
  const session = sessionOfBatch(state, batchId, sessionId);
  return state.enrollments
    .filter(({ academy_id }) => academy_id === batch.academy_id)
    .map((enrollment) => ({ enrollment, mark: markIn(state, session, enrollment) }))
    .filter(
      ({ enrollment, mark }) =>
        mark ??
        (belongsTo(state, batch, enrollment) &&
          (batch.attendance_mode === 'assigned' || statusOf(state, enrollment) === 'active')),
    )
    .map(({ enrollment, mark }) => ({ item: academyEnrollment(state, enrollment), mark }))
    .filter(({ item }) => isSought(item, search))
    .map(({ item, mark }): AttendanceRosterItem => ({
      enrollment_id: item.id,
      player_id: item.player_id,
      player_name: item.player_name,
      player_is_minor: item.player_is_minor,
      player_profile_image_url: item.player_profile_image_url,
      player_email: item.player_email,
      player_phone: item.player_phone,
      plan_name: item.plan_name,
      sport_type: item.sport_type,
      remaining_sessions: item.remaining_sessions,
      enrollment_status: item.status,
      end_date: item.end_date,
      attendance_record_id: mark?.id ?? null,
      attendance_status: mark?.status ?? null,
      attendance_notes: mark?.notes ?? null,
      attendance_created_at: mark?.created_at ?? null,
    }))
    .toSorted(byName);
}

export function markAttendance(state: State, member: StaffRecord, { batch_id, records }: AttendanceMarking) {
  const [record, ...others] = records;
  if (!record || others.length > 0) throw new Refusal(422, 'Mark one player at a time.');
  const session = sessionOfBatch(state, batch_id, record.session_id);
  return [publicMark(markPresent(state, member, session, recordOf(state.enrollments, record.enrollment_id)))];
}

const publicMark = ({ marked_by_id: _by, marked_by_role: _role, ...mark }: AttendanceMark) => mark;

type MarkSearch = Search & {
  batch_id?: string;
  session_id?: string;
  session_date?: string;
  player_id?: string;
  status?: string;
};

/** An academy's marks, in the order in which they were made. */
export function marksOf(state: State, academyId: string, { q = '', ...search }: MarkSearch) {
  return state.attendance
    .filter((mark) => {
      if (mark.academy_id !== academyId) return false;
      const { player_id } = recordOf(state.enrollments, mark.enrollment_id);
      const facts = { ...recordOf(state.sessions, mark.session_id), ...mark, player_id };
      return (
        Object.entries(search).every(([key, wanted]) => !wanted || facts[key as keyof typeof search] === wanted) &&
        contains(recordOf(state.players, player_id).full_name, q)
      );
    })
    .map(publicMark);
}

/** For how many days after a session its marks can be mended. */
const daysToCorrect = ({ staff_role }: StaffRecord) => (staff_role === 'coach' ? 2 : 30);

const canCorrect = (state: State, member: StaffRecord, day: string) =>
  day < state.clock.date() && day >= state.clock.date(-daysToCorrect(member));

const pendingCorrections = (state: State, batchId: string, day: string) =>
  state.attendanceCorrections.filter(
    ({ status, batch_id, session_date }) => status === 'pending' && batch_id === batchId && session_date === day,
  );

type PastSearch = { batch_id?: string; date_from?: string; date_to?: string; sport_type?: string };

/** The sessions before today, the newest first. */
export function pastSessions(state: State, member: StaffRecord, search: PastSearch): PastAttendanceSession[] {
  const { batch_id, date_from = '', date_to = '9999', sport_type } = search;
  return state.sessions
    .filter(
      (session) =>
        session.academy_id === member.academy_id &&
        session.session_date < state.clock.date() &&
        session.session_date >= date_from &&
        session.session_date <= date_to &&
        session.batch_id === (batch_id ?? session.batch_id),
    )
    .map((session) => pastSession(state, member, session))
    .filter((session) => !sport_type || sportsMatch(session.sport_type, sport_type))
    .toSorted((a, b) => (placeOf(a) < placeOf(b) ? 1 : -1));
}

const placeOf = ({ session_date, starts_at, id }: PastAttendanceSession) =>
  [session_date, starts_at ?? '', id].join(' ');

function pastSession(state: State, member: StaffRecord, session: SessionRecord): PastAttendanceSession {
  const { id, batch_id, session_date, starts_at, ends_at } = session;
  const { name, sport_type } = recordOf(state.batches, batch_id);
  const present = itemsWith(state.attendance, 'session_id', id).filter(({ status }) => status === 'present');
  return {
    id,
    batch_id,
    batch_name: name,
    session_date,
    sport_type,
    starts_at,
    ends_at,
    present_count: present.length,
    pending_correction_count: pendingCorrections(state, batch_id, session_date).length,
    can_correct: canCorrect(state, member, session_date),
  };
}

/** Who could have come to a batch on a past day, and who was marked then, by name. */
export function pastRoster(state: State, member: StaffRecord, batchId: string, day: string, search: Search = {}) {
  const batch = recordOf(state.batches, batchId);
  const session = state.sessions.find(({ batch_id, session_date }) => batch_id === batchId && session_date === day);
  const corrections = pendingCorrections(state, batchId, day);
  const isOpen = canCorrect(state, member, day);
  return state.enrollments
    .filter(({ academy_id }) => academy_id === batch.academy_id)
    .map((enrollment) => ({
      enrollment,
      item: academyEnrollment(state, enrollment),
      mark: markIn(state, session, enrollment),
    }))
    .filter(({ enrollment, item, mark }) => mark ?? (belongsTo(state, batch, enrollment) && wasInForce(item, day)))
    .filter(({ item }) => isSought(item, search))
    .map(({ enrollment, item, mark }): PastAttendanceRosterItem => {
      const reason = () => {
        if (!isOpen) return 'Attendance of this day can no longer be changed.';
        if (mark) return null;
        if (item.remaining_sessions <= 0) return 'No sessions are left on this plan.';
        return otherMarkOf(state, session, enrollment) ?? null;
      };
      const ineligibility_reason = reason();
      const correction = corrections.find(({ enrollment_id }) => enrollment_id === item.id);
      return {
        enrollment_id: item.id,
        player_id: item.player_id,
        player_name: item.player_name,
        player_profile_image_url: item.player_profile_image_url,
        plan_name: item.plan_name,
        attendance_status: mark?.status ?? null,
        can_change: ineligibility_reason === null && !correction,
        ineligibility_reason,
        pending_correction_id: correction?.id ?? null,
      };
    })
    .toSorted(byName);
}

const wasInForce = ({ status, start_date, end_date }: Enrollment, day: string) =>
  status !== 'cancelled' && start_date !== null && start_date <= day && (end_date === null || day <= end_date);

/** Applies all changes or none. */
export function adjustPastAttendance(
  state: State,
  member: StaffRecord,
  batchId: string,
  { session_date, starts_at, ends_at, changes }: PastAttendanceAdjustment,
) {
  if (!canCorrect(state, member, session_date)) {
    throw new Refusal(409, 'Attendance of this day can no longer be changed.');
  }
  if (new Set(changes.map(({ enrollment_id }) => enrollment_id)).size < changes.length) {
    throw new Refusal(422, 'Change each player once.');
  }
  const added = changes.filter(({ action }) => action === 'mark_present');
  const players = added.map(({ enrollment_id }) => recordOf(state.enrollments, enrollment_id).player_id);
  const twice = players.find((id, index) => players.indexOf(id) < index);
  if (twice) throw new Refusal(422, `Mark ${recordOf(state.players, twice).full_name} with one plan only.`);
  const roster = pastRoster(state, member, batchId, session_date);
  for (const { enrollment_id, action } of changes) {
    const row = roster.find((item) => item.enrollment_id === enrollment_id);
    if (!row?.can_change) throw new Refusal(409, `${row?.player_name ?? 'A player'} can't be changed on this day.`);
    if ((row.attendance_status === 'present') === (action === 'mark_present')) {
      throw new Refusal(409, `${row.player_name} has been changed meanwhile. Load the list again.`);
    }
  }
  const times = { ...(starts_at && { starts_at }), ...(ends_at && { ends_at }) };
  const session = sessionOn(state, recordOf(state.batches, batchId), session_date, times);
  for (const { enrollment_id, action } of changes) {
    const enrollment = recordOf(state.enrollments, enrollment_id);
    if (action === 'mark_present') addMark(state, member, session, enrollment);
    else undoMark(state, markIn(state, session, enrollment)!.id);
  }
  return { added_count: added.length, removed_count: changes.length - added.length };
}
