/*
 * Turns a failed checkout into a sentence for the user, and tells which list of the player's plans
 * holds the one in the way. Both answers rest on the same phrase table, so the sentence and the
 * filter agree for a conflict.
 */
import { ApiError } from '@/core/api/client';
import { type PlayerProfile } from '@/core/api/records/player';
import { PaymentTakenError } from '@/payments/takenPayments';

/** By these phrases the backend says what the player has at the academy already. The first that matches decides. */
const conflicts = [
  [
    'pending',
    /pending checkout|pending plan|active or pending plan|open enrollment|cash payment request|awaiting academy approval/i,
  ],
  ['active', /active plan/i],
] as const;

/** Where among the player's plans the one is that stands in the way. */
export const getCheckoutConflictFilter = (error: unknown) =>
  error instanceof ApiError && error.status === 409
    ? conflicts.find(([, phrases]) => phrases.test(error.message))?.[0]
    : undefined;

export function getCheckoutErrorMessage(error: ApiError, player: PlayerProfile, sport: string) {
  const { status, message } = error;
  // Has to come first: such an error may carry a status like 403, whose text in refusals would
  // replace what it says about the payment.
  if (error instanceof PaymentTakenError) return message;
  if (status === 404 && /active plan/i.test(message)) {
    return 'This plan is no longer available. Please choose another active plan from the academy.';
  }
  const filter = getCheckoutConflictFilter(error);
  // A 409 that matches no phrase ends here too, and keeps the backend's own message.
  if (!filter) return refusals[status] ?? message;

  const subject = player.is_self
    ? 'You already have'
    : `${player.full_name.trim() || 'The selected player'} already has`;
  const wanted = sport.trim() || 'selected sport';
  return filter === 'pending'
    ? `${subject} a pending ${wanted} checkout at this academy. Resume it from My Plans.`
    : `${subject} an active ${wanted} plan at this academy.`;
}

/**
 * Statuses whose backend message is replaced; the others show theirs.
 */
const refusals: Partial<Record<number, string>> = {
  401: 'Your login session has expired. Please log in again before checkout.',
  403: 'This player profile is not available for your account.',
};
