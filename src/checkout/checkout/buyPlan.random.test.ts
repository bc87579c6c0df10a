import { test } from 'node:test';

import { findMemberships, isPending } from '@/checkout/my-plans/myPlans';
import { academyApi } from '@/core/api/academyApi';
import { playerApi } from '@/core/api/playerApi';
import { useVirtualTime } from '@/core/testing/virtualTime';
import { payAtRandom } from '@/payments/testing/payAtRandom';
import { statusOf } from '@backend/domain/enrollments';
import { academyId } from '@backend/seed/academies';
import { planId } from '@backend/seed/plans';

import { buyPlan } from './buyPlan';

test('whatever fails in whatever order, nobody pays for a plan twice or without reading of it', (t) => {
  useVirtualTime(t);
  return payAtRandom('guardian', 'player', async ({ state, accessToken, payments }) => {
    const academy = await academyApi.get(academyId('deccan'));
    const plan = (await academyApi.listPlans(academy.id)).find(({ id }) => id === planId('deccan', 'Football Month'))!;
    const [player] = await playerApi.listMine(accessToken);
    const statuses = () =>
      state.enrollments
        .filter(({ player_id, plan_template_id }) => player_id === player!.id && plan_template_id === plan.id)
        .map((enrollment) => statusOf(state, enrollment));
    return {
      goods: { plan_template_id: plan.id, player_id: player!.id },
      buy: (method, isShown) =>
        buyPlan({ academy, plan, player: player!, method }, { accessToken, isShown, activate: async () => {} }),
      elsewhere: {
        'unpaid purchases end': () => {
          for (const enrollment of state.enrollments) {
            if (statusOf(state, enrollment) !== 'pending_payment') continue;
            enrollment.cancelled_at = state.clock.instant();
          }
        },
        'the plan runs out': () => {
          for (const payment of state.payments) if (payment.captured_at) payment.captured_at = '2020-01-01T00:00:00Z';
        },
      },
      isUntrue: (end) => {
        const { params } = ('route' in end && typeof end.route === 'object' && end.route) || {};
        const { paymentOutcome, enrollmentId } = (params ?? {}) as Record<string, string>;
        const bought = state.enrollments.find(({ id }) => id === enrollmentId);
        return paymentOutcome === 'captured' && (!bought || statusOf(state, bought) !== 'active');
      },
      isBought: () => statuses().includes('active'),
      asksForMoney: async () => {
        const history = await playerApi.getHistory(player!.id, accessToken, { academy_id: academy.id });
        return (['active', 'pending', 'history'] as const)
          .flatMap((filter) => findMemberships(history, { filter, search: '', playerId: player!.id, payments }))
          .some(({ enrollment, taken }) => isPending(enrollment) && !taken);
      },
    };
  });
});
