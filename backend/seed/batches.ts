/*
 * Sets up the training groups of several academies from one table, and tells when a group trains.
 * The batches enter the state through events 270 days back, while batchId and scheduleOf need only
 * names and the table, so other seeds can call them before anything has been relived. The rows of
 * the large academy are generated by `hourly`.
 */
import { type BatchAttendanceMode, type BatchLevel } from '@/core/api/records/batch';
import { recordOf, type State } from '@backend/state';

import { academyId, type AcademyKey } from './academies';
import { cast } from './logins';
import { type Past } from './past';
import { seedId } from './seedId';

/**
 * Rows are taken apart by position, so the order matters. `days` and `hours` must keep forms such
 * as 'Mon, Wed, Fri' and '17:00 - 18:15', because seedAttendance searches the days for a short
 * weekday name and scheduleOf splits the hours at ' - '.
 */
type Group = [
  name: string,
  sport: string | null,
  days: string,
  hours: string,
  level: BatchLevel | null,
  mode: BatchAttendanceMode,
];

const groups: [AcademyKey, Group[]][] = [
  [
    'monsoon',
    [
      ['Under 12, evening', 'Football', 'Mon, Wed, Fri', '17:00 - 18:15', 'Beginner', 'assigned'],
      ['Under 16, evening', 'Football', 'Mon, Wed, Fri', '18:30 - 20:00', 'Intermediate', 'assigned'],
      ['Floodlight five-a-side', 'Football', 'Tue, Thu', '20:30 - 22:00', 'All levels', 'open'],
      ['Sunday match', 'Football', 'Sun', '07:00 - 09:00', null, 'open'],
      ['Goalkeepers, sunrise', 'Football', 'Sat', '06:00 - 07:00', 'Advanced', 'assigned'],
    ],
  ],
  [
    'nightShuttle',
    [
      ['After-dinner smash', 'Badminton', 'Mon, Tue, Wed, Thu', '21:30 - 23:00', 'Advanced', 'open'],
      ['First rallies', 'Badminton', 'Sat, Sun', '08:00 - 09:00', 'Beginner', 'assigned'],
      ['Spin and serve', 'Table Tennis', 'Tue, Fri', '19:00 - 20:30', 'All levels', 'open'],
    ],
  ],
  ['blueLane', [['Morning lanes', 'Swimming', 'Mon, Wed, Fri', '06:00 - 07:00', 'All levels', 'open']]],
  ['redClay', [['Rain-tree doubles', 'Tennis', 'Sat', '06:30 - 08:30', 'Intermediate', 'open']]],
  ['sandline', [['Low tide', null, 'Sat, Sun', '17:00 - 18:30', 'All levels', 'open']]],
  ['deccan', [...hourly('Cricket', 30), ...hourly('Football', 21), ...hourly('Athletics', 2)]],
];

export const batchId = (academy: AcademyKey, name: string) => seedId(`batch ${academy} ${name}`);

export function seedBatches(state: State, { happened }: Past) {
  for (const [academy, batches] of groups) {
    happened(270, '15:00', `batches ${academy}`, () => {
      const { id: academy_id, branches } = recordOf(state.academies, academyId(academy));
      for (const [name, sport_type, days, hours, level, attendance_mode] of batches) {
        state.batches.push({
          id: batchId(academy, name),
          academy_id,
          name,
          sport_type,
          level,
          schedule_summary: `${days} • ${hours}`,
          is_active: true,
          attendance_mode,
          coach_user_id: academy === 'monsoon' ? cast.coach.login.id : null,
          branch_id: branches[0]?.id ?? null,
        });
      }
    });
  }
  // The batch stays in the state, but seedAttendance then gives it no coming sessions, as it makes
  // those for active batches only.
  happened(40, '09:00', 'a batch without a coach', () => {
    recordOf(state.batches, batchId('monsoon', 'Goalkeepers, sunrise')).is_active = false;
  });
}

/** When a batch trains: its days, and the time of its end. */
export function scheduleOf(academy: AcademyKey, batch: string) {
  const group = groups.find(([key]) => key === academy)?.[1].find(([name]) => name === batch);
  // A misspelt name stops the seeding here, instead of leaving a sale without a training time.
  if (!group) throw new Error(`The seed has no batch "${batch}" at ${academy}.`);
  const [, , days, hours] = group;
  return { days, end: hours.split(' - ')[1]! };
}

/** A large academy trains from six in the morning, hour after hour. */
function hourly(sport: string, count: number): Group[] {
  const days = ['Mon, Thu', 'Tue, Fri', 'Wed, Sat'];
  const levels: BatchLevel[] = ['Beginner', 'Intermediate', 'Advanced', 'All levels'];
  return Array.from({ length: count }, (_, index) => {
    // Start hours run from 6 to 19 and then begin again, while days repeat after 3 rows and levels
    // after 4. Index 20 gives group 21, for Beginner, on Wed and Sat from 12:00 to 13:00; index 14
    // is back at 06:00.
    const starts = 6 + (index % 14);
    const hours = `${String(starts).padStart(2, '0')}:00 - ${String(starts + 1).padStart(2, '0')}:00`;
    const level = levels[index % levels.length] ?? null;
    const name = `${sport} group ${index + 1}`;
    return [name, sport, days[index % 3] ?? '', hours, level, 'open'];
  });
}
