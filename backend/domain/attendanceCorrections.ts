import { type AttendanceCorrectionRequest, type NewAttendanceCorrection } from '@/core/api/records/attendance';
import { recordOf, type State } from '@backend/state';

/** What a player says of a mark, and what became of that. */
export type CorrectionRecord = NewAttendanceCorrection &
  Pick<AttendanceCorrectionRequest, 'id' | 'status' | 'created_at'> & { academy_id: string };

export function requestCorrection(state: State, request: NewAttendanceCorrection) {
  const correction: CorrectionRecord = {
    id: state.newId(),
    academy_id: recordOf(state.enrollments, request.enrollment_id).academy_id,
    ...request,
    status: 'pending',
    created_at: state.clock.instant(),
  };
  state.attendanceCorrections.push(correction);
  return correction;
}
