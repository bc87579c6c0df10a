import { loadAllPages } from '@/core/api/allPages';
import { ApiError } from '@/core/api/client';
import { operationsApi } from '@/core/api/operationsApi';
import { type Enrollment, type EnrollmentStatus, type ValidityAdjustment } from '@/core/api/records/enrollment';
import { addDays } from '@/core/calendar';
import { appendUniqueById } from '@/core/domain/lists';
import { createQueue } from '@/platform/queue';

import { type Outcome, type Target } from './adjustment';

/** A change whose answer got lost. Nobody knows yet whether it was made. */
type Attempt = { days: number; before: Enrollment[] };

/** By their targets. They outlive the screen, which may be left and opened again meanwhile. */
const attempts = new Map<string, Attempt>();
const keyOf = ({ academyId, scope, id }: Target) => `${academyId} ${scope} ${id}`;

/** Each looks at what the one before has left. */
const inTurn = createQueue();

/** What can be moved. In its place comes what became of the last change, when nobody has been told yet. */
export async function prepareAdjustment(target: Target, accessToken: string) {
  const outcome = await inTurn(() => findOutcome(target, accessToken));
  return { outcome, enrollments: outcome ? [] : await loadEnrollments(target, accessToken) };
}

/** Moves the enrollments once, however often it is called until an answer comes. */
export const moveValidity = (
  target: Target,
  adjustment: ValidityAdjustment,
  before: Enrollment[],
  accessToken: string,
): Promise<Outcome> =>
  inTurn(async () => {
    const earlier = await findOutcome(target, accessToken);
    if (earlier) return earlier;
    try {
      return await send(target, adjustment, accessToken);
    } catch (reason) {
      const isRefused = reason instanceof ApiError && reason.status >= 400 && reason.status < 500;
      if (!isRefused) attempts.set(keyOf(target), { days: adjustment.days_delta, before });
      throw reason;
    }
  });

async function send(
  { academyId, scope, id = '' }: Target,
  adjustment: ValidityAdjustment,
  accessToken: string,
): Promise<Outcome> {
  const days = adjustment.days_delta;
  if (scope === 'enrollment') {
    await operationsApi.adjustEnrollmentValidity(academyId, id, adjustment, accessToken);
    return { count: 1, days };
  }
  const those = scope === 'plan' ? ({ scope, plan_template_id: id } as const) : ({ scope: 'all_active' } as const);
  const moved = await operationsApi.bulkAdjustEnrollmentValidity(academyId, { ...adjustment, ...those }, accessToken);
  return { count: moved.length, days };
}

/** The dates tell whether it was made. */
async function findOutcome(target: Target, accessToken: string): Promise<Outcome | undefined> {
  const attempt = attempts.get(keyOf(target));
  if (!attempt) return undefined;
  const { days, before } = attempt;
  const now = await loadEnrollments(target, accessToken, ['active', 'expired']);
  attempts.delete(keyOf(target));

  const ends = new Map(now.map(({ id, end_date }) => [id, end_date]));
  const changed = before.filter(({ id, end_date }) => end_date && ends.has(id) && ends.get(id) !== end_date);
  const moved = changed.filter(({ id, end_date }) => end_date && ends.get(id) === addDays(end_date, days));
  if (moved.length > 0) return { count: moved.length, days };
  if (changed.length === 0) return undefined;
  throw new ApiError('Others have moved these plans meanwhile. Look at a player’s dates before you go on.', 409);
}

async function loadEnrollments(
  { academyId, scope, id = '' }: Target,
  accessToken: string,
  statuses: EnrollmentStatus[] = ['active'],
) {
  if (scope === 'enrollment') return [await operationsApi.getEnrollment(id, accessToken)];
  const lists = statuses.map((status) =>
    loadAllPages(
      (page) =>
        operationsApi.listEnrollmentsPage(academyId, accessToken, {
          status,
          plan_template_id: id,
          page,
          page_size: PAGE_SIZE,
        }),
      PAGE_SIZE,
      // Nobody may be left out, whatever total the answer names.
      ({ data }) => data.length < PAGE_SIZE,
    ),
  );
  // Who buys a plan meanwhile moves the others to a later page.
  return appendUniqueById([], (await Promise.all(lists)).flat());
}

const PAGE_SIZE = 100;
