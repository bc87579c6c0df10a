import { formatDate } from '@/core/calendar';

/** When an invitation ends, in the pattern of a date; "soon" where that can't be read. */
export const formatExpiry = (instant: string | null | undefined, pattern: string) =>
  instant && !Number.isNaN(Date.parse(instant)) ? formatDate(instant, pattern) : 'soon';
