import { type CorrectionIssueCategory, type NewAttendanceCorrection } from '@/core/api/records/attendance';
import { type Batch } from '@/core/api/records/batch';
import { type EnrollmentSummary } from '@/core/api/records/playerHistory';

export type CorrectionEntries = {
  issue: CorrectionIssueCategory | undefined;
  /** "YYYY-MM-DD", or "" for none. */
  day: string;
  batchName: string | undefined;
  description: string;
};

export const noEntries: CorrectionEntries = { issue: undefined, day: '', batchName: undefined, description: '' };

/** What is sent, or why it can't be. */
export function readCorrection(
  { issue, day, batchName, description }: CorrectionEntries,
  playerId: string,
  enrollment: EnrollmentSummary | undefined,
  batches: Batch[],
): NewAttendanceCorrection | string {
  if (!issue || !day || !batchName || !description.trim()) return 'Please complete all fields before submitting.';
  if (!enrollment) return UNKNOWN_PLAN;
  const batch = batches.find(({ name }) => name === batchName);
  if (!batch) return 'Select an available academy batch.';
  return {
    player_id: playerId,
    enrollment_id: enrollment.enrollment_id,
    batch_id: batch.id,
    session_date: day,
    issue_category: issue,
    description: description.trim(),
  };
}

export const UNKNOWN_PLAN = 'Your player plan could not be identified. Please reopen this form from Plan Details.';
