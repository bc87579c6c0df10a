import { payInCash, payOnline } from '@/checkout/shared/payments';
import { changesPlans } from '@/checkout/shared/planChanges';
import { enrollmentsOf, existingPlanOf } from '@/checkout/shared/playerHistory';
import { readTakenPayment } from '@/checkout/shared/takenPayments';
import { ApiError } from '@/core/api/client';
import { commerceApi } from '@/core/api/commerceApi';
import { playerApi } from '@/core/api/playerApi';
import { type Academy } from '@/core/api/records/academy';
import { type Plan } from '@/core/api/records/plan';
import { type PlayerProfile } from '@/core/api/records/player';
import { type EnrollmentSummary, type PlayerHistory } from '@/core/api/records/playerHistory';
import { sportLabel } from '@/core/domain/sports';

import { getCheckoutConflictFilter, getCheckoutErrorMessage } from './checkoutErrors';
import { capturedOutcome, cashRequestOutcome, type Outcome, unpaidOutcome } from './resultRoutes';

export type PaymentMethod = 'online' | 'cash';

/** What the user saw when they pressed the button. */
export type Purchase = { academy: Academy; plan: Plan; player: PlayerProfile; method: PaymentMethod };

type Press = {
  accessToken: string;
  isShown: () => boolean;
  /** The rest of the app goes on with the player for whom something is bought. */
  setActivePlayer: (player: PlayerProfile, accessToken: string) => Promise<void>;
};

/** What the player has at the academy already, where this phone didn't know. */
type Found = { history: PlayerHistory; news: string };

/** With news for who has left the checkout meanwhile. */
export type PurchaseEnd = Outcome | Found;

export const buyPlan = changesPlans(
  async (purchase: Purchase, { accessToken, isShown, setActivePlayer }: Press): Promise<PurchaseEnd> => {
    const { academy, plan, player, method } = purchase;
    const begun = await beginPurchase(purchase, accessToken);
    if ('history' in begun) return begun;
    const { enrollment } = begun;
    const bought = { academy, plan, player, enrollment };
    await setActivePlayer(player, accessToken);

    const target = { enrollment_id: enrollment.enrollment_id };
    if (method === 'cash') {
      const payment = await payInCash(target, accessToken);
      return payment.provider === 'cash' ? cashRequestOutcome(bought, payment) : capturedOutcome(bought, payment);
    }
    const end = await payOnline(target, {
      title: plan.name,
      description: `${player.full_name || 'Player'} plan enrollment at ${academy.name}`,
      customer: { name: player.full_name },
      accessToken,
      isShown,
      price: plan,
    });
    return end.status === 'captured' ? capturedOutcome(bought, end.payment, end.intent) : unpaidOutcome(bought, end);
  },
);

/**
 * Enrols the player, who pays afterwards. An earlier press may have got that far, or further, even if nobody heard of it
 * on this phone: then the purchase goes on from there.
 */
async function beginPurchase(
  { academy, plan, player }: Purchase,
  accessToken: string,
): Promise<{ enrollment: EnrollmentSummary } | Found> {
  const academy_id = academy.id;
  const wanted = { academy_id, player_id: player.id, plan_template_id: plan.id };
  try {
    return { enrollment: await commerceApi.createEnrollment(wanted, accessToken) };
  } catch (refusal) {
    if (!(refusal instanceof ApiError) || ![404, 409].includes(refusal.status)) throw refusal;
    const history = await playerApi.getHistory(player.id, accessToken, { academy_id }).catch(() => undefined);
    if (!history) throw refusal;
    const conflict = getCheckoutConflictFilter(refusal);
    const enrollment = await unfinished(history, plan, conflict === 'pending');
    if (enrollment) return { enrollment };
    if (conflict && existingPlanOf(history, plan.sport_type))
      return { history, news: getCheckoutErrorMessage(refusal, player, sportLabel(plan.sport_type)) };
    throw refusal;
  }
}

/** The purchase of the plan for which money was taken without a confirmation, or else the one that waits for a payment. */
async function unfinished(history: PlayerHistory, { id }: Plan, mayBePaid: boolean) {
  const ofPlan = enrollmentsOf(history).filter(({ plan_template_id }) => plan_template_id === id);
  for (const enrollment of ofPlan) if (await isTaken(enrollment)) return enrollment;
  return mayBePaid ? ofPlan.find(({ status }) => status === 'pending_payment') : undefined;
}

const isTaken = async ({ enrollment_id }: EnrollmentSummary) =>
  (await readTakenPayment({ enrollment_id })) !== undefined;
