import { existingPlanOf, paymentsOf } from '@/checkout/shared/playerHistory';
import { academyApi } from '@/core/api/academyApi';
import { ApiError } from '@/core/api/client';
import { commerceApi } from '@/core/api/commerceApi';
import { playerApi } from '@/core/api/playerApi';
import { type Academy } from '@/core/api/records/academy';
import { type Payment } from '@/core/api/records/payment';
import { type Plan } from '@/core/api/records/plan';
import { type PlayerProfile } from '@/core/api/records/player';
import { type EnrollmentSummary, type PlayerHistory } from '@/core/api/records/playerHistory';
import { unlessDone } from '@/core/data/unlessDone';
import { sportLabel } from '@/core/domain/sports';
import { hearNewest } from '@/payments/hearNewest';
import { type Payer, payInCash, type PaymentMethod, payOnline, type Price, priceOf } from '@/payments/payments';
import { changesPlans } from '@/payments/planChanges';
import { refuseIfTaken } from '@/payments/takenPayments';

import { getCheckoutConflictFilter, getCheckoutErrorMessage } from './checkoutErrors';
import { cashRequestOutcome, type Outcome, settledOutcome, unpaidOutcome } from './resultRoutes';

/** What the user saw when they pressed the button. */
export type Purchase = { academy: Academy; plan: Plan; player: PlayerProfile; method: PaymentMethod };

type Press = Payer & {
  /** The rest of the app goes on with the player for whom something is bought, unless another one was chosen since. */
  activate: (player: PlayerProfile) => Promise<void>;
};

/** What the player has at the academy already, where this phone didn't know. */
type Found = { history: PlayerHistory; news: string };

/** With news for who has left the checkout meanwhile. */
type PurchaseEnd = Outcome | Found;

export const buyPlan = (purchase: Purchase, press: Press) => hearNewest(goodsOf(purchase), () => buy(purchase, press));

const buy = changesPlans(async (purchase: Purchase, press: Press): Promise<PurchaseEnd> => {
  const { accessToken, isShown, activate } = press;
  const { academy, plan, player, method } = purchase;
  // It comes before all else: what was paid for may have ended meanwhile, and a new purchase would be paid for once more.
  await refuseIfTaken(goodsOf(purchase));
  const begun = await beginPurchase(purchase, accessToken);
  if ('history' in begun) return begun;
  const { enrollment } = begun;
  const bought = { academy, plan, player, enrollment };
  await activate(player);

  const target = { enrollment_id: enrollment.enrollment_id };
  if (method === 'cash') {
    const request = await payInCash(target, { accessToken, price: plan, due: begun.price ?? plan });
    const isMore = !begun.price && request.gross_amount_minor > plan.price_minor;
    // The purchase ends with its request, and a new one costs what the plan costs now.
    if (isMore && (await withdraw(request, accessToken))) return buy(purchase, press);
    return cashRequestOutcome(bought, request);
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
  return 'payment' in end ? settledOutcome(bought, end.payment, end.intent) : unpaidOutcome(bought, end);
});

/** Answers whether that worked. Where it didn't, the result shows the request. */
const withdraw = ({ id }: Payment, accessToken: string) =>
  unlessDone(
    commerceApi.cancelCashRequest(id, accessToken).then(() => true),
    async () => (await commerceApi.getPayment(id, accessToken)).status === 'failed',
  ).catch(() => false);

const goodsOf = ({ plan, player }: Purchase) => ({ plan_template_id: plan.id, player_id: player.id });

const historyOf = ({ academy, player }: Purchase, accessToken: string) =>
  playerApi.getHistory(player.id, accessToken, { academy_id: academy.id }).catch(() => undefined);

const currentPrice = async (plan: Plan): Promise<Price> =>
  (await academyApi.listPlans(plan.academy_id)).find(({ id }) => id === plan.id) ?? plan;

/**
 * What the player is to pay for, and its price, which stays that of the day on which it began. Without an order, only a
 * request to pay in cash will tell it.
 */
type Begun = { enrollment: EnrollmentSummary; price?: Price };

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
      const { enrollment_id } = enrollment;
      const [known] = paymentsOf(history, enrollment);
      // The gateway may be down, which cash can do without.
      const ask = () => commerceApi.createPaymentIntent({ enrollment_id }, accessToken).catch(() => undefined);
      const order = known ?? (method === 'cash' ? await ask() : undefined);
      return { enrollment, price: order && priceOf(order) };
    }
    if (!existingPlanOf(history, plan.sport_type)) throw refusal;
    return { history, news: getCheckoutErrorMessage(refusal, player, sportLabel(plan.sport_type)) };
  }
}
