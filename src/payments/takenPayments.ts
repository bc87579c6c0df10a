import { authApi } from '@/core/api/authApi';
import { ApiError } from '@/core/api/client';
import { commerceApi } from '@/core/api/commerceApi';
import {
  type Payment,
  type PaymentConfirmation,
  type PaymentStatus,
  type PaymentTarget,
} from '@/core/api/records/payment';
import { parseJson } from '@/core/parseJson';
import { appSession } from '@/core/session/appSession';
import { createStore } from '@/core/store';
import { within } from '@/core/within';
import { readText, writeText } from '@/platform/secureStore';

import { changesPlans } from './planChanges';

/**
 * All money that the payment sheet has taken on this phone. The proof of it stays, also over a restart, until the backend
 * has a record of the payment, or until the user says that the support has settled it. As long as it stays, no sheet opens
 * for the same goods, and all screens say how the payment stands: see `useTakenPayments`.
 */
type TakenPayment = {
  goods: Ids;
  paymentId: string;
  confirmation: PaymentConfirmation;
  /** The login that paid, by its user id. Nobody else sends the proof. */
  payer: string;
  /** Why the backend has refused the proof for good. */
  refusal?: string;
  /** What the backend's record says. From then on the proof counts for this run of the app alone. */
  record?: PaymentStatus;
};

/** What is paid for, by the ids that tell it from others. */
export type Goods =
  | PaymentTarget
  | { plan_template_id: string; player_id: string }
  | { tournament_id: string; player_id: string }
  | { tournament_id: string };

type NamesOf<One> = One extends object ? keyof One : never;
/** Of what was paid for, all ids are known. */
type Ids = Partial<Record<NamesOf<Goods>, string>>;

const KEY = 'kevrando.player.taken-payments';

type State = {
  /** Nothing until the phone's store has been read. */
  all?: TakenPayment[];
  /** Who is signed in, as soon as that was asked. */
  user?: { login: number; id: string };
};

export const takenPayments = createStore<State>({});
const { getState, change } = takenPayments;

export async function readTakenPayments() {
  if (!getState().all) {
    const kept = parseJson(await readText(KEY)) as TakenPayment[] | undefined;
    if (!getState().all) change({ all: kept ?? [] });
  }
  return getState().all ?? [];
}

/** The writing that goes on, for a later one must not end before it. */
let writing = Promise.resolve();

async function edit(to: (all: TakenPayment[]) => TakenPayment[]) {
  await readTakenPayments();
  change({ all: to(getState().all ?? []) });
  const write = () => writeText(KEY, JSON.stringify(getState().all?.filter(isOpen)));
  // Nobody waits for a store that hangs, and one that fails has its copy in memory.
  writing = writing.then(() => within(3000, write()).catch(() => undefined));
  await writing;
}

export const isOpen = ({ record }: TakenPayment) => record === undefined;

const isSame = (one: TakenPayment) => (other: TakenPayment) =>
  one.confirmation.provider_payment_ref === other.confirmation.provider_payment_ref;

const update = (taken: TakenPayment, news: Pick<TakenPayment, 'refusal'> | Pick<TakenPayment, 'record'>) =>
  edit((all) => all.map((one) => (isSame(taken)(one) ? { ...one, ...news } : one)));

export const keepTakenPayment = (taken: TakenPayment) => edit((all) => [...all, taken]);

/** How a taken payment stands, in words for who is signed in. */
export const standings = {
  /** True for whoever reads it, as long as nobody knows who that is. */
  unconfirmed: 'The payment was taken, but is not confirmed yet. Confirm it now: nobody pays twice.',
  refused: 'Your payment was taken, but could not be confirmed. Please contact support before you pay again.',
  foreign: 'This was paid for with another login on this phone. Sign in with that login to confirm the payment.',
  captured: 'Your payment has arrived.',
  refunded:
    'When your payment arrived, there was nothing left to pay for. Your money is on its way back: your bank may take a few days.',
};

export type Standing = keyof typeof standings;

function standingOf({ record, payer, refusal }: TakenPayment, { user }: State, login: number): Standing {
  if (record) return record === 'refunded' ? 'refunded' : 'captured';
  // To whom it belongs shows at the latest when they confirm it.
  if (user?.login !== login) return 'unconfirmed';
  if (payer !== user.id) return 'foreign';
  return refusal === undefined ? 'unconfirmed' : 'refused';
}

/** What screens show of it. */
export type ShownPayment = TakenPayment & { standing: Standing };

/** How money stands that was taken for goods with these ids, among others; what is still open comes first. */
export function paymentFor(goods: Goods, state: State, login: number): ShownPayment | undefined {
  const found = (state.all ?? []).filter((taken) =>
    Object.entries(goods).every(([name, id]) => taken.goods[name as keyof Ids] === id),
  );
  const taken = found.find(isOpen) ?? found.at(-1);
  return taken && { ...taken, standing: standingOf(taken, state, login) };
}

export const unlessSettled = (taken: ShownPayment | undefined) => (taken && isOpen(taken) ? taken : undefined);

/** For a purchase that still awaits a payment: one that went back has paid for nothing. */
export const unlessRefunded = (taken: ShownPayment | undefined) => (taken?.standing === 'refunded' ? undefined : taken);

export async function readPaymentFor(goods: Goods) {
  await readTakenPayments();
  return paymentFor(goods, getState(), appSession.getState().login);
}

/** Says that money has moved, and why nobody has what was bought. */
export class PaymentTakenError extends ApiError {
  constructor(
    readonly standing: Standing,
    reason = '',
    { status, code }: Partial<ApiError> = {},
  ) {
    super(`${reason} ${standings[standing]}`.trim(), status ?? 409, code);
  }
}

/** Nobody pays for what was paid for on this phone. */
export async function refuseIfTaken(goods: Goods) {
  const taken = unlessSettled(await readPaymentFor(goods));
  if (taken) throw new PaymentTakenError(taken.standing, taken.standing === 'refused' ? taken.refusal : '');
}

/** The user id of the login to which a token belongs. */
export async function payerOf(accessToken: string) {
  const { login } = appSession.getState();
  const { user_id: id } = await authApi.me(accessToken);
  change({ user: { login, id } });
  return id;
}

/** A refusal that another try can't change. */
const isFinal = ({ status }: ApiError) => status >= 400 && status < 500 && ![401, 408, 429].includes(status);

/** Lets the backend know of a taken payment. It answers a refunded one when there was nothing left to pay for. */
export const confirmTakenPayment = changesPlans(async (taken: TakenPayment, accessToken: string): Promise<Payment> => {
  let isSent = false;
  try {
    if ((await payerOf(accessToken)) !== taken.payer) throw new PaymentTakenError('foreign');
    isSent = true;
    const payment = await commerceApi.confirmPayment(taken.paymentId, taken.confirmation, accessToken);
    await update(taken, { record: payment.status });
    return payment;
  } catch (error) {
    if (!(error instanceof ApiError) || error instanceof PaymentTakenError) throw error;
    if (!isSent || !isFinal(error)) throw new PaymentTakenError('unconfirmed', error.message, error);
    await update(taken, { refusal: error.message });
    throw new PaymentTakenError('refused', error.message, error);
  }
});

const settle = changesPlans(update);

/**
 * Takes up what the backend has heard of open payments by itself, from the gateway or from the support. No screen shows
 * what was paid for a player who is gone, so nobody could confirm it there: the backend gets its proof at once.
 */
export async function lookUpTakenPayments(accessToken: string) {
  const open = (await readTakenPayments()).filter(isOpen);
  if (open.length === 0) return [];
  const { playerId, playerIds } = appSession.getState().session ?? {};
  const isForOneGone = ({ goods: { player_id } }: TakenPayment) =>
    player_id !== undefined && playerIds !== undefined && !playerIds.includes(player_id);
  const lookUp = async (taken: TakenPayment) => {
    const payment = await commerceApi.getPayment(taken.paymentId, accessToken);
    const isRecorded = payment.captured_at && payment.provider_payment_ref === taken.confirmation.provider_payment_ref;
    if (isRecorded) await settle(taken, { record: payment.status });
    else if (isForOneGone(taken) && taken.refusal === undefined) await confirmTakenPayment(taken, accessToken);
  };
  const payer = await payerOf(accessToken);
  // A child may have two guardians. All other payments are none of this login's business.
  return Promise.allSettled(
    open.filter((taken) => taken.payer === payer || taken.goods.player_id === playerId).map(lookUp),
  );
}

/** The user says that the support has brought it in order. */
export const forgetTakenPayment = changesPlans(async (taken: TakenPayment, accessToken: string) => {
  if ((await payerOf(accessToken)) !== taken.payer) throw new PaymentTakenError('foreign');
  await edit((all) => all.filter((one) => !isSame(taken)(one)));
});
