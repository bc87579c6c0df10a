import { type AttendanceCorrectionRequest, type NewAttendanceCorrection } from '@/core/api/records/attendance';
import { formatDate } from '@/core/calendar';
import { type Login } from '@backend/records/logins';
import { type StaffRecord } from '@backend/records/staff';
import { type CorrectionRecord } from '@backend/records/training';
import { Refusal } from '@backend/refusal';
import { recordOf, type State } from '@backend/state';

import { addMark, markIn, otherMarkOf, sessionOn, undoMark } from './attendance';
import { academyEnrollment } from './enrollments';
import { tellPlayer, tellStaff } from './notifications';
import { ownPlayer } from './players';

/** As players and staff see it. */
export function publicCorrection(state: State, correction: CorrectionRecord): AttendanceCorrectionRequest {
  const { academy_id, reviewed_by_id, ...request } = correction;
  const enrollment = academyEnrollment(state, recordOf(state.enrollments, request.enrollment_id));
  return {
    ...request,
    player_name: enrollment.player_name,
    player_profile_image_url: enrollment.player_profile_image_url,
    player_is_minor: enrollment.player_is_minor,
    academy_name: recordOf(state.academies, academy_id).name,
    plan_name: enrollment.plan_name,
    batch_name: recordOf(state.batches, request.batch_id).name,
    reviewed_by_name: state.logins.find(({ id }) => id === reviewed_by_id)?.full_name ?? null,
    remaining_sessions: enrollment.remaining_sessions,
  };
}

const publicCorrections = (state: State, corrections: CorrectionRecord[]) =>
  corrections.toReversed().map((correction) => publicCorrection(state, correction));

export const correctionsOf = (state: State, playerId: string) =>
  publicCorrections(
    state,
    state.attendanceCorrections.filter(({ player_id }) => player_id === playerId),
  );

export const correctionsAt = (state: State, academyId: string, status?: string) =>
  publicCorrections(
    state,
    state.attendanceCorrections.filter(
      (correction) => correction.academy_id === academyId && correction.status === (status ?? correction.status),
    ),
  );

/** What a notification says of it. */
const subject = ({ id }: CorrectionRecord) =>
  ({ related_entity_type: 'attendance_correction_request', related_entity_id: id }) as const;

const dayAndBatch = (state: State, { batch_id, session_date }: CorrectionRecord) =>
  `${recordOf(state.batches, batch_id).name}, ${formatDate(session_date, 'ddd, D MMM')}`;

export function requestCorrection(state: State, request: NewAttendanceCorrection) {
  const { player_id, enrollment_id, batch_id, session_date } = request;
  const enrollment = state.enrollments.find((one) => one.id === enrollment_id && one.player_id === player_id);
  const batch = state.batches.find(({ id, academy_id }) => id === batch_id && academy_id === enrollment?.academy_id);
  if (!enrollment || !batch) throw new Refusal(404, 'This plan or batch is no longer available.');
  if (session_date > state.clock.date()) throw new Refusal(422, 'Choose a session that has taken place.');
  const isAsked = state.attendanceCorrections.some(
    (other) =>
      other.status === 'pending' &&
      other.enrollment_id === enrollment_id &&
      other.batch_id === batch_id &&
      other.session_date === session_date,
  );
  if (isAsked) throw new Refusal(409, 'The academy is already reviewing a request for this session.');

  const correction: CorrectionRecord = {
    id: state.newId(),
    academy_id: enrollment.academy_id,
    ...request,
    status: 'pending',
    created_at: state.clock.instant(),
    reviewed_at: null,
    reviewed_by_id: null,
    resolution_notes: null,
  };
  state.attendanceCorrections.push(correction);
  tellStaff(state, enrollment.academy_id, [], {
    notification_type: 'attendance_correction_submitted',
    title: `${recordOf(state.players, player_id).full_name} asks for a correction`,
    body: dayAndBatch(state, correction),
    ...subject(correction),
  });
  return correction;
}

function pending(correction: CorrectionRecord) {
  if (correction.status !== 'pending') throw new Refusal(409, 'This request has been settled already.');
  return correction;
}

export function withdrawCorrection(state: State, login: Login, requestId: string) {
  const correction = state.attendanceCorrections.find(({ id }) => id === requestId);
  if (!correction) throw new Refusal(404, 'This request is no longer available.');
  ownPlayer(state, login, correction.player_id);
  pending(correction).status = 'cancelled';
  return publicCorrection(state, correction);
}

export function approveCorrection(state: State, member: StaffRecord, requestId: string, notes: string | null) {
  const correction = pending(recordOf(state.attendanceCorrections, requestId));
  apply(state, member, correction);
  return settle(state, member, correction, { status: 'approved', resolution_notes: notes });
}

export const rejectCorrection = (state: State, member: StaffRecord, requestId: string, notes: string) =>
  settle(state, member, pending(recordOf(state.attendanceCorrections, requestId)), {
    status: 'rejected',
    resolution_notes: notes,
  });

/** Takes away the mark that should not be there, or adds the one that is missing, unless somebody has done so already. */
function apply(state: State, member: StaffRecord, correction: CorrectionRecord) {
  const { enrollment_id, batch_id, session_date, issue_category } = correction;
  const enrollment = recordOf(state.enrollments, enrollment_id);
  const existing = state.sessions.find((one) => one.batch_id === batch_id && one.session_date === session_date);
  const mark = markIn(state, existing, enrollment);
  if (issue_category === 'marked_incorrect_attendance') {
    const obstacle = otherMarkOf(state, existing, enrollment);
    if (obstacle) throw new Refusal(409, obstacle);
    if (mark) undoMark(state, mark.id);
    return;
  }
  if (mark) return;
  const { start_date, remaining_sessions } = academyEnrollment(state, enrollment);
  if (!start_date || remaining_sessions <= 0) throw new Refusal(409, 'No sessions are left on this plan.');
  addMark(state, member, existing ?? sessionOn(state, recordOf(state.batches, batch_id), session_date), enrollment);
}

function settle(
  state: State,
  { user_id }: StaffRecord,
  correction: CorrectionRecord,
  decision: Pick<CorrectionRecord, 'status' | 'resolution_notes'>,
) {
  Object.assign(correction, decision, { reviewed_at: state.clock.instant(), reviewed_by_id: user_id });
  tellPlayer(state, correction.player_id, {
    notification_type: 'attendance_correction_update',
    title: `Your correction was ${decision.status}`,
    body: decision.resolution_notes ?? dayAndBatch(state, correction),
    academy_id: correction.academy_id,
    ...subject(correction),
  });
  return publicCorrection(state, correction);
}
