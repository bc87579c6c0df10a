import { formatDate } from '@/core/calendar';

import { formatBatchTime } from './batchTexts';

export const weekdays = ['Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat', 'Sun'] as const;
export type Weekday = (typeof weekdays)[number];

type Summary = string | null | undefined;

/** "Mon, Fri • 18:00 - 19:15" has its days first, and then its times. */
const partsOf = (summary: Summary) => (summary ?? '').split('•').map((part) => part.trim());

export const scheduleDays = (summary: Summary) => partsOf(summary)[0] || 'Days not set';

export const scheduleTime = (summary: Summary) => partsOf(summary)[1] || 'Time not set';

const timeRange = /\b(\d{1,2}:\d{2})\s*(?:-|–|to)\s*(\d{1,2}:\d{2})\b/i;

/** Those that a session of the batch can have, if it names any. */
export function sessionTimes(summary: Summary) {
  const [, starts_at, ends_at] = timeRange.exec(summary ?? '') ?? [];
  return starts_at && ends_at ? { starts_at, ends_at } : {};
}

/** What it says after the days: "18:00 - 19:30" is "6:00 PM – 7:30 PM". */
export function formatAssignedBatchTime(summary: Summary) {
  const [, time] = partsOf(summary);
  const [range, starts_at = null, ends_at = null] = timeRange.exec(time ?? '') ?? [];
  return range && range === time ? formatBatchTime({ starts_at, ends_at }) : time;
}

/** Whether a batch meets on a day, as "2026-03-05". */
export const occursOn = (day: string, summary: Summary) =>
  (summary ?? '').toLowerCase().includes(formatDate(day, 'ddd').toLowerCase());

const isWeekday = (day: string): day is Weekday => weekdays.some((weekday) => weekday === day);

/** For the editor of a batch. Times in another form than "18:00" come back as they are. */
export function parseSchedule(summary: Summary) {
  const [days = '', times = ''] = partsOf(summary);
  const [start = '', end = ''] = times.split('-').map((time) => time.trim());
  const named = days.split(',').map((day) => day.trim());
  return { days: named.filter(isWeekday), start, end };
}

/** From Monday on, in whatever order they were chosen. */
export const serializeDays = (days: Weekday[]) => weekdays.filter((day) => days.includes(day)).join(', ');

export const scheduleText = ({ days, start, end }: ReturnType<typeof parseSchedule>) =>
  `${serializeDays(days)} • ${start} - ${end}`;
