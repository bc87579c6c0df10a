import { enrollmentWith, existingPlanOf, paymentsOf } from '@/checkout/shared/playerHistory';
import { academyApi } from '@/core/api/academyApi';
import { ApiError } from '@/core/api/client';
import { commerceApi } from '@/core/api/commerceApi';
import { playerApi } from '@/core/api/playerApi';
import { type Academy } from '@/core/api/records/academy';
import { type EnrollmentStatus } from '@/core/api/records/enrollment';
import { type Plan } from '@/core/api/records/plan';
import { type PlayerProfile } from '@/core/api/records/player';
import { type EnrollmentSummary, type PlayerHistory } from '@/core/api/records/playerHistory';
import { sportLabel } from '@/core/domain/sports';
import { hearNewest } from '@/payments/hearNewest';
import {
  confirmEarlierPayment,
  payInCash,
  type PaymentMethod,
  payOnline,
  type Price,
  priceOf,
} from '@/payments/payments';
import { changesPlans } from '@/payments/planChanges';
import { type Payer, readTakenPayment } from '@/payments/takenPayments';

import { getCheckoutConflictFilter, getCheckoutErrorMessage } from './checkoutErrors';
import { capturedOutcome, cashRequestOutcome, type Outcome, unpaidOutcome } from './resultRoutes';

/** What the user saw when they pressed the button. */
export type Purchase = { academy: Academy; plan: Plan; player: PlayerProfile; method: PaymentMethod };

type Press = Payer & {
  /** The rest of the app goes on with the player for whom something is bought. */
  setActivePlayer: (player: PlayerProfile, accessToken: string) => Promise<void>;
};

/** What the player has at the academy already, where this phone didn't know. */
type Found = { history: PlayerHistory; news: string };

/** With news for who has left the checkout meanwhile. */
export type PurchaseEnd = Outcome | Found;

export const buyPlan = (purchase: Purchase, press: Press) => hearNewest(goodsOf(purchase), () => buy(purchase, press));

const buy = changesPlans(async (purchase: Purchase, press: Press): Promise<PurchaseEnd> => {
  const { accessToken, isShown, setActivePlayer } = press;
  const { academy, plan, player, method } = purchase;
  const paid = await paidEarlier(purchase, press);
  if (paid) return paid;
  const begun = await beginPurchase(purchase, accessToken);
  if ('history' in begun) return begun;
  const { enrollment } = begun;
  const bought = { academy, plan, player, enrollment };
  // Who has left the checkout may have chosen another one since.
  if (isShown()) await setActivePlayer(player, accessToken);

  const target = { enrollment_id: enrollment.enrollment_id };
  if (method === 'cash') {
    const payment = await payInCash(target, { accessToken, isShown, price: plan, due: begun.price });
    return payment.provider === 'cash' ? cashRequestOutcome(bought, payment) : capturedOutcome(bought, payment);
  }
  const end = await payOnline(target, {
    title: plan.name,
    description: `${player.full_name || 'Player'} plan enrollment at ${academy.name}`,
    customer: { name: player.full_name },
    accessToken,
    isShown,
    price: plan,
    goods: goodsOf(purchase),
  });
  return end.status === 'captured' ? capturedOutcome(bought, end.payment, end.intent) : unpaidOutcome(bought, end);
});

const goodsOf = ({ plan, player }: Purchase) => ({ plan_template_id: plan.id, player_id: player.id });

/**
 * What this phone has paid for without hearing that the plan is in force. It comes before all else: the enrollment may
 * have ended meanwhile, and a new one would be paid for once more.
 */
async function paidEarlier(purchase: Purchase, payer: Payer) {
  const taken = await readTakenPayment(goodsOf(purchase));
  const payment = taken && (await confirmEarlierPayment(taken.goods, payer));
  if (!payment) return undefined;
  const enrollment = { enrollment_id: taken.goods.enrollment_id!, status: 'active' } as const;
  // The backend may have known it for long. Then the plan may be over, and this is the next purchase.
  const { status } =
    enrollmentWith(await historyOf(purchase, payer.accessToken), enrollment.enrollment_id) ?? enrollment;
  return isOver(status) ? undefined : capturedOutcome({ ...purchase, enrollment }, payment);
}

const isOver = (status: EnrollmentStatus) => ['completed', 'expired', 'cancelled'].includes(status);

const historyOf = ({ academy, player }: Purchase, accessToken: string) =>
  playerApi.getHistory(player.id, accessToken, { academy_id: academy.id }).catch(() => undefined);

const currentPrice = async (plan: Plan): Promise<Price> =>
  (await academyApi.listPlans(plan.academy_id)).find(({ id }) => id === plan.id) ?? plan;

/** What the player is to pay for, and its price, which stays that of the day on which it began. */
type Begun = { enrollment: EnrollmentSummary; price: Price };

/**
 * Enrols the player, who pays afterwards. An earlier press may have got that far, or further, even if nobody heard of it
 * on this phone: then the purchase goes on from there.
 */
async function beginPurchase(purchase: Purchase, accessToken: string): Promise<Begun | Found> {
  const { academy, plan, player, method } = purchase;
  const wanted = { academy_id: academy.id, player_id: player.id, plan_template_id: plan.id };
  // An order says what it costs, a request to pay in cash only afterwards.
  const price = method === 'cash' ? await currentPrice(plan) : plan;
  try {
    return { enrollment: await commerceApi.createEnrollment(wanted, accessToken), price };
  } catch (refusal) {
    if (!(refusal instanceof ApiError) || !getCheckoutConflictFilter(refusal)) throw refusal;
    const history = await historyOf(purchase, accessToken);
    if (!history) throw refusal;
    const enrollment = history.past_enrollments.find(
      ({ plan_template_id, status }) => plan_template_id === plan.id && status === 'pending_payment',
    );
    if (enrollment) {
      const [order] = paymentsOf(history, enrollment);
      return { enrollment, price: order ? priceOf(order) : plan };
    }
    if (!existingPlanOf(history, plan.sport_type)) throw refusal;
    return { history, news: getCheckoutErrorMessage(refusal, player, sportLabel(plan.sport_type)) };
  }
}
