import { type Batch, type BatchChanges, type BatchMembership, type NewBatch } from '@/core/api/records/batch';
import { sportsMatch } from '@/core/domain/sports';
import { type Login } from '@backend/records/logins';
import { type BatchRecord, type EnrollmentRecord } from '@backend/records/training';
import { Refusal } from '@backend/refusal';
import { recordOf, type State } from '@backend/state';

import { summaryOf } from './enrollments';
import { actsFor } from './players';
import { membersWith } from './rights';

/** As the academy's staff see it. */
function manageableBatch(state: State, { academy_id: _academy, branch_id: _branch, ...batch }: BatchRecord): Batch {
  const members = membersOf(state, batch);
  const blocker = () => {
    if (members.length > 0) return 'Players are assigned to this batch.';
    // Players can ask to correct a session that nobody has opened.
    const history = [...state.sessions, ...state.attendanceCorrections];
    return history.some(({ batch_id }) => batch_id === batch.id) ? 'This batch has attendance in its history.' : null;
  };
  const delete_blocker = blocker();
  return { ...batch, assigned_player_count: members.length, can_delete: delete_blocker === null, delete_blocker };
}

/**
 * All of an academy's, active or not: for its staff, and for who acts for a player there, to name the one in which a mark
 * is wrong.
 */
export function batchesFor(state: State, login: Login, academyId: string) {
  const isHere = ({ academy_id }: { academy_id: string }) => academy_id === academyId;
  const isStaff = membersWith(state, academyId, []).some(({ user_id }) => user_id === login.id);
  const trains = ({ player_id }: EnrollmentRecord) => actsFor(login, recordOf(state.players, player_id));
  if (!isStaff && !state.enrollments.some((enrollment) => isHere(enrollment) && trains(enrollment))) {
    throw new Refusal(403, 'You may not do this at this academy.');
  }
  return state.batches.filter(isHere).map((batch) => manageableBatch(state, batch));
}

const membersOf = (state: State, batch: Pick<Batch, 'id'>) =>
  state.enrollments.filter(({ assigned_batch_id }) => assigned_batch_id === batch.id);

export const membershipsOf = (state: State, batchId: string): BatchMembership[] =>
  membersOf(state, recordOf(state.batches, batchId)).map((enrollment) => {
    const { plan_name, remaining_sessions } = summaryOf(state, enrollment);
    const { id: player_id, full_name: player_name } = recordOf(state.players, enrollment.player_id);
    return { enrollment_id: enrollment.id, player_id, player_name, plan_name, remaining_sessions };
  });

export function createBatch(state: State, academyId: string, details: NewBatch) {
  const { branches } = recordOf(state.academies, academyId);
  const batch: BatchRecord = {
    id: state.newId(),
    academy_id: academyId,
    branch_id: branches[0]?.id ?? null,
    coach_user_id: null,
    ...details,
  };
  state.batches.push(batch);
  return manageableBatch(state, batch);
}

export function updateBatch(state: State, batchId: string, changes: BatchChanges) {
  const batch = recordOf(state.batches, batchId);
  if ('assigned_enrollment_ids' in changes) assign(state, batch, changes.assigned_enrollment_ids);
  else {
    if ('coach_user_id' in changes) checkCoach(state, batch, changes.coach_user_id);
    Object.assign(batch, changes);
    if (batch.attendance_mode === 'open') replaceMembers(state, batch, []);
  }
  return manageableBatch(state, batch);
}

export function deleteBatch(state: State, batchId: string) {
  const batch = recordOf(state.batches, batchId);
  if (batch.is_active) throw new Refusal(409, 'Deactivate this batch before you delete it.');
  const { delete_blocker } = manageableBatch(state, batch);
  if (delete_blocker) throw new Refusal(409, delete_blocker);
  state.batches.splice(state.batches.indexOf(batch), 1);
}

/** Those who are members already may stay when their plan has run out. */
function assign(state: State, batch: BatchRecord, ids: string[]) {
  if (batch.attendance_mode === 'open') throw new Refusal(409, 'This batch is open to all, and keeps no roster.');
  for (const id of ids) {
    const enrollment = recordOf(state.enrollments, id);
    if (enrollment.assigned_batch_id === batch.id) continue;
    const { status, sport_type } = summaryOf(state, enrollment);
    const suits = batch.sport_type === null || sportsMatch(sport_type, batch.sport_type);
    if (status !== 'active' || !suits)
      throw new Refusal(409, 'Only players with an active plan of its sport can join a batch.');
  }
  replaceMembers(state, batch, ids);
}

function replaceMembers(state: State, batch: BatchRecord, ids: string[]) {
  for (const enrollment of state.enrollments) {
    if (ids.includes(enrollment.id)) enrollment.assigned_batch_id = batch.id;
    else if (enrollment.assigned_batch_id === batch.id) enrollment.assigned_batch_id = null;
  }
}

function checkCoach(state: State, { academy_id }: BatchRecord, coachId: string | null) {
  const isStaff = state.staff.some(
    (member) => member.academy_id === academy_id && member.user_id === coachId && member.status === 'active',
  );
  if (coachId !== null && !isStaff) throw new Refusal(404, 'This coach is no longer part of the academy.');
}
