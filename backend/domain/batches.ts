import { type Batch, type PublicBatch, type PublicBatchPage } from '@/core/api/records/batch';
import { sportsMatch } from '@/core/domain/sports';
import { parseSchedule, sessionTimes } from '@/core/domain/weeklySchedule';
import { type PageAsked, Paged, pageOf } from '@backend/page';
import { type BatchRecord } from '@backend/records/training';
import { Refusal } from '@backend/refusal';
import { recordOf, type State } from '@backend/state';

const publicBatchesOf = (state: State, academyId: string) =>
  state.batches.filter((batch) => batch.academy_id === academyId && batch.is_active);

type Asked = PageAsked & { sport_type?: string };

/** A batch without a sport is for players of every sport. */
export function publicBatchPage(state: State, academyId: string, { sport_type, ...page }: Asked) {
  const all = publicBatchesOf(state, academyId);
  const sports = new Set(all.flatMap((batch) => batch.sport_type ?? []));
  const wanted = all.filter(
    (batch) => !sport_type || batch.sport_type === null || sportsMatch(batch.sport_type, sport_type),
  );
  const { data, meta } = pageOf(wanted, page);
  const items = data.map((batch) => publicBatch(state, batch));
  return new Paged<PublicBatchPage['data']>({ items, available_sports: [...sports] }, meta.total);
}

export function publicBatchOf(state: State, academyId: string, batchId: string) {
  const batch = publicBatchesOf(state, academyId).find(({ id }) => id === batchId);
  if (!batch) throw new Refusal(404, 'This batch is not available.');
  return publicBatch(state, batch);
}

function publicBatch(state: State, batch: BatchRecord): PublicBatch {
  const branch = recordOf(state.academies, batch.academy_id).branches.find(({ id }) => id === batch.branch_id);
  const coach = state.logins.find(({ id }) => id === batch.coach_user_id);
  return {
    id: batch.id,
    academy_id: batch.academy_id,
    name: batch.name,
    sport_type: batch.sport_type,
    level: batch.level,
    attendance_mode: batch.attendance_mode,
    ...scheduleIn(batch),
    venue: branch
      ? {
          name: branch.name,
          address_line_1: branch.address_line_1,
          address_line_2: branch.address_line_2,
          city: branch.city,
          state: branch.state,
          postal_code: branch.postal_code,
          latitude: branch.latitude,
          longitude: branch.longitude,
        }
      : null,
    coach: coach ? { full_name: coach.full_name, profile_image_url: coach.profile_image_url } : null,
  };
}

const fullDays = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday'];

/** What "Mon, Fri • 17:00 - 18:30" says. */
export function scheduleIn({ schedule_summary }: Pick<Batch, 'schedule_summary'>) {
  const { days } = parseSchedule(schedule_summary);
  const { starts_at = null, ends_at = null } = sessionTimes(schedule_summary);
  return { recurring_days: fullDays.filter((day) => days.some((short) => day.startsWith(short))), starts_at, ends_at };
}
