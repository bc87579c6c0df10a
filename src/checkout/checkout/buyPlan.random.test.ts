import '@/platform/testing/browserStorage';
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { setImmediate } from 'node:timers/promises';

import { Window } from 'happy-dom';

import { academyApi } from '@/core/api/academyApi';
import { ApiError } from '@/core/api/client';
import { playerApi } from '@/core/api/playerApi';
import { createSessionWorld } from '@/core/session/testing/sessionWorld';
import { randomFrom } from '@/core/testing/randomFrom';
import { useVirtualTime } from '@/core/testing/virtualTime';
import { phone } from '@/platform/simulatedPhone';
import { statusOf } from '@backend/domain/enrollments';
import { statusOf as statusOfPayment } from '@backend/domain/payments';
import { capturePayment, refuseCash } from '@backend/domain/purchases';
import { academyId } from '@backend/seed/academies';
import { planId } from '@backend/seed/plans';

import { buyPlan } from './buyPlan';

const RUNS = 60;
const STEPS = 12;

test('whatever fails in whatever order, nobody pays twice or without hearing of it', async (t) => {
  useVirtualTime(t);
  let random = randomFrom(0);
  const any = <Item>(items: readonly Item[]) => items[Math.floor(random() * items.length)]!;
  const { document } = new Window();
  Object.assign(globalThis, { document });

  let happened: string[] = [];
  let faults = 0;
  const { state, startAs } = createSessionWorld({
    // A request gets lost on its way, or its answer on the way back.
    meet: async (what) => {
      const isLost = /^(answer to )?[A-Z]/.test(what) && random() < faults;
      happened.push(isLost ? `${what}: lost` : what);
      if (isLost) throw new Error('lost');
    },
  });
  const { getState, setActivePlayer } = await startAs('guardian');
  const { accessToken } = getState().session!;
  const academy = await academyApi.get(academyId('deccan'));
  const plan = (await academyApi.listPlans(academy.id)).find(({ id }) => id === planId('deccan', 'Football Month'))!;
  const [player] = await playerApi.listMine(accessToken);
  const seeded = { enrollments: state.enrollments, payments: state.payments };

  let paidOrders: string[] = [];
  /** Those that the user is to settle with the support. */
  let givenUp: string[] = [];
  const isAstray = () =>
    state.payments.some(
      ({ provider_order_ref: order, captured_at }) =>
        order && paidOrders.includes(order) && !givenUp.includes(order) && !captured_at,
    );

  /** The user, at the payment sheet. The gateway takes money for an order once. */
  function answerSheet() {
    const sheet = document.querySelector('dialog');
    if (!sheet) return;
    const { order_id } = phone.paymentSheets.at(-1)!;
    const choice = paidOrders.includes(order_id) ? 'fail' : any(['pay', 'pay', 'fail', 'pay another order', '']);
    happened.push(`sheet: ${choice}`);
    if (choice === 'pay') paidOrders.push(order_id);
    sheet.close(choice);
  }

  /** What becomes of purchases without this phone. */
  const elsewhere = {
    nothing: () => undefined,
    'unpaid purchases end': () => {
      for (const enrollment of state.enrollments) {
        if (statusOf(state, enrollment) !== 'pending_payment') continue;
        enrollment.cancelled_at = state.clock.instant();
      }
    },
    'the plan runs out': () => {
      for (const payment of state.payments) if (payment.captured_at) payment.captured_at = '2020-01-01T00:00:00Z';
    },
    'cash is refused': () => cashRequests().forEach((request) => refuseCash(state, request, 'Nobody came.')),
    'cash is received': () => cashRequests().forEach((request) => capturePayment(state, request)),
  };
  const cashRequests = () => state.payments.filter((payment) => statusOfPayment(payment) === 'pending');

  async function press(method: 'online' | 'cash') {
    const purchase = { academy, plan, player: player!, method };
    const end = buyPlan(purchase, { accessToken, isShown: () => true, setActivePlayer });
    const ended = end.then(
      () => true,
      () => true,
    );
    while (!(await Promise.race([ended, setImmediate(false)]))) answerSheet();
    return end;
  }

  for (let seed = 1; seed <= RUNS; seed += 1) {
    random = randomFrom(seed);
    happened = [];
    paidOrders = [];
    givenUp = [];
    Object.assign(state, { enrollments: [...seeded.enrollments], payments: [...seeded.payments] });
    const fails = (what: string) => `${what}, seed ${seed}:\n${happened.join('\n')}`;
    for (let step = 0; step < STEPS; step += 1) {
      const event = any(Object.keys(elsewhere) as (keyof typeof elsewhere)[]);
      happened.push(`- ${event}`);
      elsewhere[event]();
      const wasAstray = isAstray();
      const paidBefore = paidOrders.length;
      faults = any([0, 0.2, 0.4]);
      const end = await press(any(['online', 'online', 'cash'])).catch((failure: unknown) => failure);
      faults = 0;
      assert.ok(!wasAstray || paidOrders.length === paidBefore, fails('paid twice'));

      if (end instanceof ApiError) {
        happened.push(end.message);
        assert.ok(!isAstray() || end.message.includes('Your payment was taken'), fails('not told'));
        if (end.message.includes('contact support')) givenUp = [...paidOrders];
        continue;
      }
      if (end instanceof Error) throw end;
      const { params } = (end as { route?: { params: Record<string, string> } }).route ?? {};
      assert.ok(!isAstray(), fails('not told'));
      if (params?.paymentOutcome !== 'captured') continue;
      const bought = state.enrollments.find(({ id }) => id === params.enrollmentId)!;
      assert.equal(statusOf(state, bought), 'active', fails('told of a plan that is not in force'));
    }
  }
});
