import '@/platform/testing/browserStorage';
import assert from 'node:assert/strict';
import { setImmediate } from 'node:timers/promises';

import { Window } from 'happy-dom';

import { ApiError } from '@/core/api/client';
import { type PlayerProfile } from '@/core/api/records/player';
import { createSessionWorld } from '@/core/session/testing/sessionWorld';
import { randomFrom } from '@/core/testing/randomFrom';
import { type PaymentMethod } from '@/payments/payments';
import { phone } from '@/platform/simulatedPhone';
import { statusOf } from '@backend/domain/payments';
import { capturePayment, refuseCash } from '@backend/domain/purchases';
import { type cast } from '@backend/seed/logins';
import { type State } from '@backend/state';

const RUNS = 120;
const STEPS = 12;

type Buyer = {
  state: State;
  accessToken: string;
  setActivePlayer: (player: PlayerProfile, accessToken: string) => Promise<void>;
};

type Shop<End> = {
  /** Presses the button. */
  buy: (method: PaymentMethod) => Promise<End>;
  /** What becomes of purchases without this phone. */
  elsewhere: Record<string, () => void>;
  /** Whether the backend knows nothing of what the user has been told. */
  isUntrue: (end: End) => boolean;
};

/** Buys the same thing over and over, while requests get lost at random: nobody may pay twice, or without hearing of it. */
export async function payAtRandom<End>(who: keyof typeof cast, openShop: (buyer: Buyer) => Promise<Shop<End>>) {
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
  const { getState, setActivePlayer } = await startAs(who);
  const { accessToken } = getState().session!;
  const { buy, elsewhere, isUntrue } = await openShop({ state, accessToken, setActivePlayer });
  const { enrollments, tournamentRegistrations, payments } = state;
  const seeded = structuredClone({ enrollments, tournamentRegistrations, payments });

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

  const cashRequests = () => state.payments.filter((payment) => statusOf(payment) === 'pending');
  const events: Record<string, () => void> = {
    nothing: () => undefined,
    'cash is refused': () => cashRequests().forEach((request) => refuseCash(state, request, 'Nobody came.')),
    'cash is received': () => cashRequests().forEach((request) => capturePayment(state, request)),
    ...elsewhere,
  };

  async function press(method: PaymentMethod) {
    const end = buy(method);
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
    Object.assign(state, structuredClone(seeded));
    const fails = (what: string) => `${what}, seed ${seed}:\n${happened.join('\n')}`;
    for (let step = 0; step < STEPS; step += 1) {
      const event = any(Object.keys(events));
      happened.push(`- ${event}`);
      events[event]!();
      const wasAstray = isAstray();
      const paidBefore = paidOrders.length;
      faults = any([0, 0.1, 0.2]);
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
      assert.ok(!isAstray(), fails('not told'));
      assert.ok(!isUntrue(end as End), fails('told of something that is not so'));
    }
  }
}
