import { formatDate } from '@/core/calendar';

/** Both days, or the one that there is. A draft may have none yet. */
export const formatPeriod = (start: string, end: string, pattern: string, separator: string) =>
  [...new Set([start, end].filter(Boolean).map((day) => formatDate(day, pattern)))].join(separator);
