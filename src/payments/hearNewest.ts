import { OvertakenError } from '@/core/session/OvertakenError';

import { type Goods } from './takenPayments';

/** The last press for each thing that is bought. */
const newest = new Map<string, object>();

/** Who leaves a slow payment, comes back and presses again hears of that press alone: it knows what the first one did. */
export async function hearNewest<End>(goods: Goods, buy: () => Promise<End>) {
  const what = Object.values(goods).join(' ');
  newest.set(what, buy);
  const isOvertaken = () => newest.get(what) !== buy;
  try {
    const end = await buy();
    if (!isOvertaken()) return end;
  } catch (failure) {
    if (!isOvertaken()) throw failure;
  }
  throw new OvertakenError();
}
