import { loadAllPages } from '@/core/api/allPages';
import { authApi } from '@/core/api/authApi';
import { ApiError } from '@/core/api/client';
import { errorText } from '@/core/api/errorText';
import { ifFound } from '@/core/api/ifFound';
import { isUncertain } from '@/core/api/isUncertain';
import { operationsApi } from '@/core/api/operationsApi';
import { type Enrollment, type EnrollmentStatus, type ValidityAdjustment } from '@/core/api/records/enrollment';
import { unlessDone } from '@/core/data/unlessDone';
import { appendUniqueById } from '@/core/domain/lists';
import { createQueue } from '@/platform/queue';

import { type Outcome, type Target } from './adjustment';
import { type Attempt, findAttempt, forgetAttempt, keepAttempt } from './attempts';
import { changedSince, endsOf, findChange, playersOf } from './endDates';

export const FAILURE = 'Unable to apply this validity adjustment.';

/** Each looks at what the one before has left. */
const inTurn = createQueue();

/** What can be moved. In its place comes what is to be said first of the last change at that academy. */
export async function prepareAdjustment(target: Target, accessToken: string) {
  const last = await inTurn(() => lookBack(target.academyId, accessToken));
  return { last, enrollments: last ? undefined : await loadEnrollments(target, accessToken) };
}

/** Moves the enrollments that are shown, once, and only as long as they end as they are shown. */
export const moveValidity = (
  target: Target,
  adjustment: ValidityAdjustment,
  shown: Enrollment[],
  accessToken: string,
): Promise<Outcome> =>
  inTurn(async () => {
    if (await lookBack(target.academyId, accessToken)) {
      throw new ApiError('Look at what became of your last change first.', 409);
    }
    const [{ user_id: userId }, now] = await Promise.all([
      authApi.me(accessToken),
      loadEnrollments(target, accessToken),
    ]);
    const changed = changedSince(endsOf(shown), now);
    if (changed.length > 0) {
      const whose = playersOf(changed);
      throw new ApiError(`Validity was changed meanwhile: ${whose}. Confirm again to change it once more.`, 409);
    }
    const attempt = { userId, target, days: adjustment.days_delta, ends: endsOf(now), sentAt: Date.now() };
    await keepAttempt(attempt);
    try {
      const outcome = await unlessDone(send(target, adjustment, accessToken), async (failure) =>
        isUncertain(failure) ? (await lookAt(attempt, accessToken))?.outcome : undefined,
      );
      await forgetAttempt(attempt);
      return outcome;
    } catch (failure) {
      if (isUncertain(failure)) throw unclear(failure);
      await forgetAttempt(attempt);
      throw failure;
    }
  });

const unclear = (failure: unknown) =>
  new ApiError(
    `${errorText(failure, FAILURE)} The change may have been made all the same: the dates are checked before the next one.`,
    0,
  );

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

/** In ms. What a slow server hasn't done by then, it never will. */
const LATEST = 300_000;

async function lookBack(academyId: string, accessToken: string) {
  const attempt = await findAttempt(academyId, accessToken);
  if (!attempt) return undefined;
  const finding = await lookAt(attempt, accessToken);
  if (!finding && Date.now() - attempt.sentAt > LATEST) await forgetAttempt(attempt);
  return finding && { ...finding, attempt };
}

async function lookAt(attempt: Attempt, accessToken: string) {
  const now = await ifFound(loadEnrollments(attempt.target, accessToken, ['active', 'expired']));
  return findChange(attempt, now ?? []);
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
