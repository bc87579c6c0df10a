/*
 * Splits months into years and a rest, leaving out whichever is zero: 14 gives 1 and 2.
 */
import { countText, joinTexts } from '@/core/format';

/** "1 yr 2 mos". */
export function formatExperienceDuration(months: number) {
  const [years, rest] = [Math.floor(months / 12), months % 12];
  return (
    joinTexts([years > 0 ? countText(years, 'yr') : null, rest > 0 ? countText(rest, 'mo') : null], ' ') ||
    'Less than 1 month'
  );
}
