import { type CorrectionIssueCategory } from '@/core/api/records/attendance';
import { formatDate } from '@/core/calendar';

/** What the player says is wrong. */
export const issueText = (issue: CorrectionIssueCategory) =>
  issue === 'marked_incorrect_attendance' ? 'Marked incorrect attendance' : 'Attendance not marked';

/** "05 Jan 2026" */
export const dayText = (day: string) => formatDate(day, 'DD MMM YYYY');

/** "05 Jan, 03:45 pm" */
export const momentText = (instant: string) => formatDate(instant, 'DD MMM, hh:mm a');
