import { type Enrollment } from '@/core/api/records/enrollment';
import { countText } from '@/core/format';
import { isAdjustable } from '@/enrollments/shared/enrollmentStatus';

/** Whose validity is moved: one enrollment's, or that of all active ones of a plan or of the academy. */
export type Target = {
  academyId: string;
  scope: 'academy' | 'plan' | 'enrollment';
  /** Of the plan or the enrollment. */
  id?: string;
};

export type Entered = {
  direction: 'extend' | 'reduce';
  /** As it is typed, digits alone. */
  days: string;
  note: string;
};

export const emptyForm: Entered = { direction: 'extend', days: '1', note: '' };

const MOST_DAYS = 365;

export const presets = ['Rain closure', 'Holiday closure', 'Maintenance closure', 'Administrative correction'];

export const missingIds: Partial<Record<Target['scope'], string>> = {
  plan: 'Select a plan before adjusting validity.',
  enrollment: 'Select a player enrollment before adjusting validity.',
};

/** What the backend calls `days_delta`. */
export const daysDelta = ({ direction, days }: Entered) => Number(days) * (direction === 'extend' ? 1 : -1);

export const oneDayMore = (days: string) => String(Math.min(MOST_DAYS, Number(days) + 1));
export const oneDayLess = (days: string) => String(Math.max(1, (Number(days) || 1) - 1));

/** What keeps the form from being reviewed. */
export function complaintAbout({ days, note }: Entered, enrollments: Enrollment[], { scope }: Target) {
  if (Number(days) < 1 || Number(days) > MOST_DAYS) return 'Enter a whole number of days between 1 and 365.';
  if (note.trim().length < 3) return 'Add a short reason for the audit log.';
  const isEligible = scope === 'enrollment' ? enrollments.some(isAdjustable) : enrollments.length > 0;
  return isEligible ? undefined : 'There are no eligible enrollments to update.';
}

const distinct = (ids: string[]) => new Set(ids).size;

export type Impact = ReturnType<typeof impactOf>;

export const impactOf = (enrollments: Enrollment[]) => ({
  enrollments: enrollments.length,
  players: distinct(enrollments.map(({ player_id }) => player_id)),
  plans: distinct(enrollments.map(({ plan_template_id }) => plan_template_id)),
});

/** How many enrollments were moved, and by how many days. */
export type Outcome = { count: number; days: number };

export const outcomeText = ({ count, days }: Outcome) =>
  `${countText(count, 'enrollment')} ${count === 1 ? 'was' : 'were'} ${days > 0 ? 'extended' : 'reduced'} by ${countText(Math.abs(days), 'day')}.`;
