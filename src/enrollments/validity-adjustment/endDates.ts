import { type Enrollment } from '@/core/api/records/enrollment';
import { addDays } from '@/core/calendar';
import { countText, joinTexts } from '@/core/format';

import { type Outcome } from './adjustment';

/** The last valid days, by the ids of the enrollments that have one. */
export type Ends = Record<string, string>;

export const endsOf = (enrollments: Enrollment[]): Ends =>
  Object.fromEntries(enrollments.flatMap(({ id, end_date }) => (end_date ? [[id, end_date]] : [])));

/** Those that have got another last day since. */
export const changedSince = (ends: Ends, now: Enrollment[]) =>
  now.filter(({ id, end_date }) => ends[id] && ends[id] !== end_date);

/** Of a change without an answer: what it has done, or why nobody can tell. */
export type Finding = { outcome: Outcome; doubt?: undefined } | { outcome?: undefined; doubt: string };

/**
 * The dates tell whether a change was made: for all that are still listed, or for none, and then there is nothing to find.
 * Whatever lies between may be a colleague's work.
 */
export function findChange({ ends, days }: { ends: Ends; days: number }, now: Enrollment[]): Finding | undefined {
  const listed = now.filter(({ id }) => ends[id]);
  const changed = changedSince(ends, listed);
  if (changed.length === 0) return undefined;
  const moved = changed.filter(({ id, end_date }) => end_date === addDays(ends[id]!, days));
  if (moved.length === listed.length) return { outcome: { count: moved.length, days } };

  const groups = [
    [days > 0 ? 'Extended' : 'Reduced', moved],
    ['Changed otherwise', changed.filter((one) => !moved.includes(one))],
    ['Unchanged', listed.filter((one) => !changed.includes(one))],
  ] as const;
  const lines = groups.map(([what, those]) => those.length > 0 && `${what}: ${playersOf(those)}.`);
  const intention = `${days > 0 ? 'extend' : 'reduce'} ${countText(listed.length, 'enrollment')} by ${countText(Math.abs(days), 'day')}`;
  return { doubt: [`You wanted to ${intention}, and no answer came.`, ...lines].filter(Boolean).join('\n') };
}

const MOST_NAMES = 5;

/** "Aarav Iyer, Kavya Nair and 3 more". */
export function playersOf(enrollments: Enrollment[]) {
  const names = [...new Set(enrollments.map(({ player_name }) => player_name))];
  const others = names.length - MOST_NAMES;
  return joinTexts([joinTexts(names.slice(0, MOST_NAMES)), others > 0 ? `and ${others} more` : null], ' ');
}
