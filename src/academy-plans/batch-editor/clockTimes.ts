const HOUR = 60;
const DAY = 24 * HOUR;

/** "07:00", always with two digits each. */
export const isValidTime = (text: string) => /^([01]\d|2[0-3]):[0-5]\d$/.test(text);

/** In minutes since midnight; the fallback's for a text that is no time. */
export function clockValue(text: string, fallback = '00:00') {
  const [hours, minutes] = (isValidTime(text) ? text : fallback).split(':').map(Number);
  return hours! * HOUR + minutes!;
}

const twoDigits = (number: number) => String(number).padStart(2, '0');

/** A value beyond midnight is a time of the next day. */
export const formatTimeValue = (value: number) =>
  `${twoDigits(Math.floor((value % DAY) / HOUR))}:${twoDigits(value % HOUR)}`;

/** Below 0 when the end comes first, and 0 unless both are times. */
export const minutesBetween = (start: string, end: string) =>
  isValidTime(start) && isValidTime(end) ? clockValue(end) - clockValue(start) : 0;

/** As the phone's own language writes a time. */
export const formatDisplayTime = (text: string) =>
  new Date(2000, 0, 1, 0, clockValue(text)).toLocaleTimeString([], { hour: 'numeric', minute: '2-digit' });

export const formatDisplayRange = (start: string, end: string) =>
  `${formatDisplayTime(start)} – ${formatDisplayTime(end)}`;

/** "45 min", "1 hr 30 min", "2 hrs". */
export function formatDuration(minutes: number) {
  const hours = Math.floor(minutes / HOUR);
  const rest = minutes % HOUR;
  if (hours === 0) return `${rest} min`;
  return rest === 0 ? `${hours} hr${hours === 1 ? '' : 's'}` : `${hours} hr ${rest} min`;
}

/** The time with another hour of 1 to 12, other minutes, or in the other half of the day. */
export function withHour(value: number, hour: number) {
  const half = Math.floor(value / (DAY / 2));
  return half * (DAY / 2) + (hour % 12) * HOUR + (value % HOUR);
}
export const withMinutes = (value: number, minutes: number) => value - (value % HOUR) + minutes;
export const withHalf = (value: number, half: 'AM' | 'PM') => (value % (DAY / 2)) + (half === 'PM' ? DAY / 2 : 0);

/** What the wheels of a picker show for a time. */
export const wheelsOf = (value: number) => ({
  hour: Math.floor(value / HOUR) % 12 || 12,
  minutes: value % HOUR,
  half: value < DAY / 2 ? ('AM' as const) : ('PM' as const),
});
