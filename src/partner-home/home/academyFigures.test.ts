import assert from 'node:assert/strict';
import { type TestContext, test } from 'node:test';

import { authApi } from '@/core/api/authApi';
import { ApiError } from '@/core/api/client';
import { operationsApi } from '@/core/api/operationsApi';
import { reportApi } from '@/core/api/reportApi';

import { loadAcademyFigures } from './academyFigures';

const today = '2026-03-05';
const manager = { isManager: true, canViewFinance: true, today };
const coach = { isManager: false, canViewFinance: false, today };

/** An academy with a batch of the signed-in coach and one of somebody else. */
function academy({ mock }: TestContext, failing: string[] = []) {
  const answers = (api: object, operation: string, answer: unknown) =>
    mock.method(api as Record<string, () => unknown>, operation, async () => {
      if (failing.includes(operation)) throw new ApiError(`No ${operation}.`, 500);
      return answer;
    });
  answers(authApi, 'me', { user_id: 'coach' });
  answers(operationsApi, 'listBatches', [
    { id: 'own', coach_user_id: 'coach' },
    { id: 'other', coach_user_id: null },
  ]);
  answers(operationsApi, 'listSessions', [{ batch_id: 'other' }, { batch_id: 'own' }]);
  answers(operationsApi, 'listEnrollmentsPage', { data: [{ player_id: 'p' }] });
  answers(reportApi, 'getAcademyDashboardStats', { plans: 3, present_today: 4 });
  return answers(reportApi, 'getAcademyFinance', { totals: { gross_revenue_minor: 5 } });
}

test('a coach gets their own batches with their sessions, a manager the finances in their place', async (t) => {
  const finance = academy(t);
  const batchesFor = async (viewer: typeof coach) => {
    const { batches, sessions } = await loadAcademyFigures('a', 'token', viewer);
    return [batches.map(({ id }) => id), sessions.map(({ batch_id }) => batch_id)];
  };
  assert.deepEqual(await batchesFor(coach), [['own'], ['own']]);
  assert.equal(finance.mock.callCount(), 0);
  assert.deepEqual(await batchesFor(manager), [[], []]);
  assert.equal(finance.mock.callCount(), 1);
});

test('the home does without the stats and the finances, but not without the rest', async (t) => {
  academy(t, ['getAcademyDashboardStats', 'getAcademyFinance', 'me']);
  const { stats, earnings, enrollments } = await loadAcademyFigures('a', 'token', manager);
  assert.deepEqual([stats, earnings, enrollments?.data.length], [undefined, undefined, 1]);
  await assert.rejects(loadAcademyFigures('a', 'token', coach), /No me/);
  academy(t, ['listSessions', 'listBatches']);
  await assert.rejects(loadAcademyFigures('a', 'token', coach), /No listBatches/);
});
