import { type Batch, type NewBatch } from '@/core/api/records/batch';
import { createListMerge, createMerge } from '@/core/data/mergeDetails';
import { sportName, sportsMatch } from '@/core/domain/sports';
import { parseSchedule, scheduleText, type Weekday } from '@/core/domain/weeklySchedule';

import { minutesBetween } from './clockTimes';

export type BatchForm = ReturnType<typeof parseSchedule> &
  Pick<NewBatch, 'name' | 'is_active' | 'attendance_mode'> & {
    /** As people write it. Empty where the academy has none. */
    sport: string;
    level: NonNullable<NewBatch['level']>;
  };

/** A batch without a sport gets the academy's first, when something else of it is changed. */
export const batchFormOf = (
  { name, sport_type, level, schedule_summary, is_active, attendance_mode }: Batch,
  academySports: string[],
): BatchForm => ({
  name: name ?? '',
  sport: sport_type ? sportName(sport_type) : (academySports[0] ?? ''),
  level: level || 'All levels',
  ...parseSchedule(schedule_summary),
  is_active,
  attendance_mode,
});

/** For the sport that is wanted, if the academy has it. */
export const newBatchForm = (academySports: string[], wanted?: string): BatchForm => ({
  name: '',
  sport: academySports.find((sport) => sportsMatch(sport, wanted)) ?? academySports[0] ?? '',
  level: 'All levels',
  ...parseSchedule(null),
  is_active: true,
  attendance_mode: 'open',
});

export const toBatchBody = ({ name, sport, level, is_active, attendance_mode, ...schedule }: BatchForm): NewBatch => ({
  name: name.trim(),
  sport_type: sport,
  level,
  schedule_summary: scheduleText(schedule),
  is_active,
  attendance_mode,
});

/**
 * For a save beside a colleague's: each has changed some of the details, and some of the days. A start without its end is
 * no time.
 */
export function createBatchMerge() {
  const merge = createMerge<ReturnType<typeof detailsIn>>();
  const mergeDays = createListMerge<Weekday>();
  return (newest: BatchForm, shown: BatchForm, entered: BatchForm): BatchForm => {
    const { time, ...form } = merge(detailsIn(newest), detailsIn(shown), detailsIn(entered));
    const days = mergeDays(newest.days, shown.days, entered.days);
    // Each may have taken away what the other one has left.
    return { ...form, ...time, days: days.length > 0 ? days : entered.days };
  };
}

const detailsIn = ({ name, start, end, ...form }: BatchForm) => ({ ...form, name: name.trim(), time: { start, end } });

export const isComplete = ({ name, sport, days, start, end }: BatchForm) =>
  Boolean(name.trim() && sport) && days.length > 0 && minutesBetween(start, end) > 0;
