import { type AttendanceRecord, type TrainingSession } from '@/core/api/records/attendance';
import { type Batch } from '@/core/api/records/batch';
import { groupBy } from '@/core/domain/lists';
import { sportName, uniqueSports } from '@/core/domain/sports';

/** A batch with its session of today, if there is one already, and who was marked present in it. */
export type TodayBatchRow = { batch: Batch; sport: string; session?: TrainingSession; attendance: AttendanceRecord[] };

/** Of a batch whose sport nobody can tell. */
export const ANY_SPORT = 'General';

export const parseAcademySports = (sports: string | null | undefined) => uniqueSports([sports]).map(sportName);

/** The batch's own sport, else the one of the academy's that its name tells, else the only one of the academy. */
export function resolveBatchSport({ name, sport_type, level }: Batch, academySports: string[]) {
  if (sport_type?.trim()) return sportName(sport_type);
  const text = `${name} ${level ?? ''}`.toLowerCase();
  const only = academySports.length === 1 ? academySports[0] : undefined;
  return academySports.find((sport) => text.includes(sport.toLowerCase())) ?? only ?? ANY_SPORT;
}

export function todayBatchRows(
  batches: Batch[],
  sessions: TrainingSession[],
  marks: AttendanceRecord[],
  academySports: string[],
): TodayBatchRow[] {
  const sessionOf = new Map(sessions.map((session) => [session.batch_id, session]));
  const marksIn = groupBy(marks, ({ session_id }) => session_id);
  return batches.map((batch) => {
    const session = sessionOf.get(batch.id);
    return {
      batch,
      sport: resolveBatchSport(batch, academySports),
      session,
      attendance: (session && marksIn.get(session.id)) ?? [],
    };
  });
}
