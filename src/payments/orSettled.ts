import { within } from '@/core/within';

import { PaymentTakenError } from './takenPayments';

/**
 * Does something about an open payment, and fails only as long as it stays open. Otherwise somebody else was faster, or an
 * earlier press whose answer got lost: then it answers how things stand now.
 */
export async function orSettled<Answer, Standing>(
  act: () => Promise<Answer>,
  lookUp: () => Promise<Standing>,
  isOpen: (standing: Standing) => boolean,
) {
  try {
    return await act();
  } catch (refusal) {
    // Whatever has settled it, this money went another way.
    if (refusal instanceof PaymentTakenError) throw refusal;
    const now = await within(5000, lookUp()).catch(() => undefined);
    if (!now || isOpen(now)) throw refusal;
    return now;
  }
}
