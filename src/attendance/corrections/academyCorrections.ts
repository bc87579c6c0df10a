import { operationsApi } from '@/core/api/operationsApi';
import {
  type AttendanceCorrectionRequest,
  type CorrectionIssueCategory,
  type CorrectionStatus,
} from '@/core/api/records/attendance';
import { unlessDone } from '@/core/data/unlessDone';
import { containsText } from '@/core/domain/recordTexts';
import { type IconName } from '@/ui/text/Icon';

import { type StatusChoice } from './StatusFilter';

/** The search is for a part of the player's name, the batch's or the plan's. */
export const findRequests = (requests: AttendanceCorrectionRequest[], status: StatusChoice, search: string) =>
  requests.filter(
    (request) =>
      (status === 'all' || request.status === status) &&
      containsText([request.player_name, request.batch_name, request.plan_name], search),
  );

export type Decision = Extract<CorrectionStatus, 'approved' | 'rejected'>;

/** Answers the request as it has been settled. */
export const settleRequest = (
  decision: Decision,
  note: string,
  academyId: string,
  requestId: string,
  accessToken: string,
) =>
  unlessDone(
    decision === 'approved'
      ? operationsApi.approveAttendanceCorrection(academyId, requestId, note || null, accessToken)
      : operationsApi.rejectAttendanceCorrection(academyId, requestId, note, accessToken),
    async () => {
      const request = await operationsApi.getAttendanceCorrection(academyId, requestId, accessToken);
      return request.status === decision && (request.resolution_notes ?? '') === note ? request : undefined;
    },
  );

type Approval = { icon: IconName; effect: string; question: string; done: string };

const removal: Approval = {
  icon: 'backup-restore',
  effect: 'The attendance record will be removed and one session restored to the player.',
  question: 'Remove this attendance and restore one session to the player’s plan?',
  done: 'The attendance was removed and one session was restored.',
};
const addition: Approval = {
  icon: 'check-circle-outline',
  effect: 'Attendance will be added for this batch and one session consumed from the plan.',
  question: 'Add attendance for this batch and consume one session from the player’s plan?',
  done: 'Attendance was added and the plan balance was updated.',
};

/** What an approval leads to. */
export const approvalOf = (issue: CorrectionIssueCategory) =>
  issue === 'marked_incorrect_attendance' ? removal : addition;
