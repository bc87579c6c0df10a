import '@/platform/testing/browserStorage';
import assert from 'node:assert/strict';
import { setImmediate } from 'node:timers/promises';

import { Window } from 'happy-dom';

import { ApiError } from '@/core/api/client';
import { OvertakenError } from '@/core/session/OvertakenError';
import { createSessionWorld } from '@/core/session/testing/sessionWorld';
import { randomFrom } from '@/core/testing/randomFrom';
import { type PaymentMethod } from '@/payments/payments';
import {
  confirmTakenPayment,
  forgetTakenPayment,
  type Goods,
  lookUpTakenPayments,
  paymentFor,
  takenPayments,
  unlessSettled,
} from '@/payments/takenPayments';
import { phone } from '@/platform/simulatedPhone';
import { keptAmount, statusOf } from '@backend/domain/payments';
import { capturePayment, confirmPayment, refuseCash } from '@backend/domain/purchases';
import { type cast } from '@backend/seed/logins';
import { type State } from '@backend/state';

const RUNS = 200;
const STEPS = 12;

type Buyer = {
  state: State;
  accessToken: string;
  /** How money stands that was taken, as a screen reads it. */
  payments: Record<'of' | 'openFor', (goods: Goods) => ReturnType<typeof paymentFor>>;
};

type Shop<End> = {
  goods: Goods;
  /** Presses the button. */
  buy: (method: PaymentMethod, isShown: () => boolean) => Promise<End>;
  /** What becomes of purchases without this phone. */
  elsewhere: Record<string, () => void>;
  /** Whether the backend knows nothing of what the user has been told. */
  isUntrue: (end: End) => boolean;
  /** Whether the screen that lists what was bought asks for money, or offers what the user has. */
  asksForMoney: () => Promise<boolean>;
  /** Whether the user has what is sold here. */
  isBought: () => boolean;
};

const ELSEWHERE = 'pay_elsewhere';

/**
 * Buys the same thing over and over, while requests get lost at random, the app starts anew, and others pay and decide:
 * nobody may pay twice, or without reading what has become of it.
 */
export async function payAtRandom<End>(
  who: keyof typeof cast,
  stranger: keyof typeof cast,
  openShop: (buyer: Buyer) => Promise<Shop<End>>,
) {
  let random = randomFrom(0);
  const any = <Item>(items: readonly Item[]) => items[Math.floor(random() * items.length)]!;
  const { document } = new Window();
  Object.assign(globalThis, { document });

  const restart = () => takenPayments.change({ all: undefined, user: undefined });
  let happened: string[] = [];
  let faults = 0;
  /** Ends when a request, or its answer, goes on. */
  let late: Promise<void> | undefined;
  let lateRequest = '';
  const { state, startAs, tokensOf } = createSessionWorld({
    // A request gets lost on its way, or its answer on the way back.
    meet: async (what) => {
      if (late && what.includes(lateRequest)) {
        const answer = late;
        late = undefined;
        happened.push(`${what}: late`);
        await answer;
      }
      const isLost = /^(answer to )?[A-Z]/.test(what) && random() < faults;
      happened.push(isLost ? `${what}: lost` : what);
      if (!isLost) return;
      // Perhaps because the phone has ended the app meanwhile.
      if (random() < 0.3) restart();
      throw new Error('lost');
    },
  });
  const { getState } = await startAs(who);
  const { accessToken } = getState().session!;
  const { access_token: strangersToken } = await tokensOf(stranger);
  const of = (goods: Goods) => paymentFor(goods, takenPayments.getState(), 0);
  const payments = { of, openFor: (goods: Goods) => unlessSettled(of(goods)) };
  const shop = await openShop({ state, accessToken, payments });
  const { enrollments, tournamentRegistrations, payments: paid } = state;
  const seeded = structuredClone({ enrollments, tournamentRegistrations, payments: paid });

  /** The orders for which this phone has paid. */
  let paidOrders: string[] = [];
  /** Those that the support has settled. */
  let settled: string[] = [];
  const hasArrived = (order: string) =>
    state.payments.some(
      ({ provider_order_ref, provider_payment_ref, captured_at }) =>
        provider_order_ref === order && captured_at && provider_payment_ref !== ELSEWHERE,
    );
  const astray = () => paidOrders.filter((order) => !settled.includes(order) && !hasArrived(order));

  const payElsewhere = (order: string) => {
    const payment = state.payments.find(({ provider_order_ref }) => provider_order_ref === order)!;
    if (payment.captured_at) return;
    confirmPayment(state, payment, {
      provider_order_ref: order,
      provider_payment_ref: ELSEWHERE,
      provider_signature: `signature_of_${order}_${ELSEWHERE}`,
    });
  };

  let seed = 0;
  const fails = (what: string) => `${what}, seed ${seed}:\n${happened.join('\n')}`;

  /** The user, at the payment sheet. The gateway takes money for an order once, unless two phones pay at the same time. */
  function answerSheet() {
    const sheet = document.querySelector('dialog');
    if (!sheet) return;
    const { order_id } = phone.paymentSheets.at(-1)!;
    const choices = ['pay', 'pay', 'pay', 'fail', 'pay another order', '', 'pay on two phones', 'pay too late'];
    const isOver = paidOrders.includes(order_id) && !settled.includes(order_id);
    assert.ok(!isOver && astray().length === 0, fails('a sheet opens for what was paid'));
    const choice = paidOrders.includes(order_id) ? 'fail' : any(choices);
    happened.push(`sheet: ${choice}`);
    const isPaid = ['pay', 'pay on two phones', 'pay too late'].includes(choice);
    if (choice === 'pay on two phones') payElsewhere(order_id);
    if (choice === 'pay too late') Object.values(shop.elsewhere).forEach((happen) => happen());
    if (isPaid) paidOrders.push(order_id);
    sheet.close(isPaid ? 'pay' : choice);
  }

  const cashRequests = () => state.payments.filter((payment) => statusOf(payment) === 'pending');
  const events: Record<string, () => void> = {
    nothing: () => undefined,
    'the app starts anew': restart,
    'cash is refused': () => cashRequests().forEach((request) => refuseCash(state, request, 'Nobody came.')),
    'cash is received': () => cashRequests().forEach((request) => capturePayment(state, request)),
    'the gateway tells the backend': () => {
      for (const { goods, confirmation, paymentId } of takenPayments.getState().all ?? []) {
        const payment = state.payments.find(({ id }) => id === paymentId);
        if (goods && payment && !payment.captured_at) confirmPayment(state, payment, confirmation);
      }
    },
    ...shop.elsewhere,
  };

  async function waitFor(end: Promise<unknown>) {
    const ended = end.then(
      () => true,
      () => true,
    );
    while (!(await Promise.race([ended, setImmediate(false)]))) answerSheet();
    return end.catch((failure: unknown) => failure);
  }

  /** How often the user has come to the screen that sells. */
  let visits = 0;

  /** Does what the screen offers. */
  function press(): Promise<unknown> {
    visits += 1;
    const visit = visits;
    const isShown = () => visits === visit;
    const taken = payments.of(shop.goods);
    if (!taken || taken.record) return shop.buy(any(['online', 'online', 'cash']), isShown);
    happened.push(`reads: ${taken.standing}`);
    if (taken.standing !== 'refused') return confirmTakenPayment(taken, accessToken);
    // A press on a screen that doesn't know it yet.
    if (random() < 0.5) return shop.buy('online', isShown);
    return forgetTakenPayment(taken, accessToken).then(() => settled.push(taken.confirmation.provider_order_ref));
  }

  /** A press that is late: the user leaves, presses elsewhere, and perhaps comes back. */
  async function pressTwice() {
    let goOn = () => {};
    if (random() < 0.8) {
      lateRequest = any(['POST', 'answer to POST', 'answer to POST /payments/intents']);
      late = new Promise((resolve) => {
        goOn = resolve;
      });
    }
    const first = press();
    const visit = visits;
    const ended = first.catch((failure: unknown) => failure);
    for (let turns = any([1, 5, 50]); turns > 0; turns -= 1) await setImmediate();
    late = undefined;
    // Nobody leaves an open sheet.
    if (!document.querySelector('dialog')) {
      happened.push('leaves, and presses elsewhere');
      await press().catch((failure: unknown) => failure);
      if (random() < 0.7) visits = visit;
      faults = 0;
    }
    goOn();
    return ended;
  }

  let sales = 0;
  for (seed = 1; seed <= RUNS; seed += 1) {
    random = randomFrom(seed);
    happened = [];
    paidOrders = [];
    settled = [];
    localStorage.removeItem('kevrando.player.taken-payments');
    restart();
    Object.assign(state, structuredClone(seeded));
    for (let step = 0; step < STEPS; step += 1) {
      const event = any(Object.keys(events));
      happened.push(`- ${event}`);
      events[event]!();
      faults = any([0, 0.1, 0.2]);
      await lookUpTakenPayments(accessToken).catch(() => undefined);
      const end = await waitFor(random() < 0.3 ? pressTwice() : press());
      faults = 0;

      if (end instanceof ApiError) happened.push(end.message);
      else if (end instanceof OvertakenError) happened.push('overtaken');
      else if (end instanceof Error) throw end;
      else if (end && typeof end === 'object' && !('captured_at' in end)) {
        assert.ok(!shop.isUntrue(end as End), fails('told of something that is not so'));
      }

      // Somebody else looks at this phone, and changes nothing.
      if (astray().length > 0) {
        await lookUpTakenPayments(strangersToken);
        const taken = payments.of(shop.goods)!;
        assert.equal(taken?.standing, 'foreign', fails('a stranger reads of it'));
        await assert.rejects(confirmTakenPayment(taken, strangersToken), /another login/);
        await assert.rejects(forgetTakenPayment(taken, strangersToken), /another login/);
      }
      await lookUpTakenPayments(accessToken);
      const taken = payments.of(shop.goods);
      assert.equal(taken !== undefined && !taken.record, astray().length > 0, fails('reads something else than is so'));
      if (astray().length > 0 || shop.isBought()) assert.ok(!(await shop.asksForMoney()), fails('asked to pay again'));
      const kept = state.payments.filter(
        (payment) => paidOrders.includes(payment.provider_order_ref!) && keptAmount(payment) > 0,
      );
      assert.ok(
        new Set(kept.map(({ purchase_id }) => purchase_id)).size === kept.length,
        fails('the backend keeps too much'),
      );
    }
    sales += paidOrders.length;
  }
  assert.ok(sales > 0, 'Nothing was sold.');
}
