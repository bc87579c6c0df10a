import { ApiError } from '@/core/api/client';
import { commerceApi } from '@/core/api/commerceApi';
import { errorText } from '@/core/api/errorText';
import { type CashRequest } from '@/core/api/records/finance';
import { unlessDone } from '@/core/data/unlessDone';

import { findCashRequest } from './loadCashRequests';
import { isAwaitingAction, isSameWait, ownerAndAmount, statusLabel } from './requestTexts';

type Kind = {
  send: (request: CashRequest, accessToken: string, reason: string) => Promise<unknown>;
  /** What the phone knows by itself of the request from then on. */
  change: (reason: string) => Partial<CashRequest>;
  /** Whether a request that no longer waits for this stands as if this had been done, whoever did it. */
  isDone: (now: CashRequest, reason: string) => boolean;
  /** What the money is from then on. */
  outcome: string;
  done: string;
  failure: string;
};

/** What an academy does about cash. Nothing of it can be undone. */
const kinds = {
  approval: {
    send: ({ id }, accessToken) => commerceApi.approveCashRequest(id, null, accessToken),
    change: () => ({ status: 'captured' }),
    isDone: (now) => statusLabel(now) === 'CASH RECEIVED',
    outcome: 'confirmed',
    done: 'Cash received. The enrollment or tournament entry is now active.',
    failure: 'Unable to approve this cash request.',
  },
  rejection: {
    send: ({ id }, accessToken, reason) => commerceApi.rejectCashRequest(id, reason, accessToken),
    change: (reason) => ({ status: 'failed', cash_review_note: reason }),
    // A reason may read as if the player had withdrawn.
    isDone: (now, reason) => statusLabel(now) === 'REJECTED' || now.cash_review_note === reason,
    outcome: 'rejected',
    done: 'Cash request rejected. The player can choose another payment method.',
    failure: 'Unable to reject this cash request.',
  },
  refund: {
    send: ({ pending_cash_refund_id }, accessToken) =>
      commerceApi.completeCashRefund(pending_cash_refund_id!, accessToken),
    change: () => ({ pending_cash_refund_id: null, cash_refund_status: 'processed' }),
    // Another part of the payment may be due by now.
    isDone: (now) => isAwaitingAction(now) || now.cash_refund_status === 'processed',
    outcome: 'marked as refunded',
    done: 'Cash refund marked as returned to the player.',
    failure: 'Unable to complete this cash refund.',
  },
} satisfies Record<string, Kind>;

export type Decision = { kind: keyof typeof kinds; request: CashRequest; reason?: string };

/**
 * Sends a decision, and fails only as long as it is still to be made: an answer may get lost, and a colleague may be
 * faster. Answers how the request stands then, whether somebody has decided otherwise, and what there is to say.
 */
export async function decideCash({ kind, request, reason = '' }: Decision, academyId: string, accessToken: string) {
  const { send, change, isDone, outcome, done, failure }: Kind = kinds[kind];
  const attempt = async () => {
    await send(request, accessToken, reason);
    return { ...request, cash_reviewed_at: new Date().toISOString(), ...change(reason) };
  };
  let found: CashRequest | undefined;
  const findDecided = async () => {
    found = await findCashRequest(request.id, academyId, accessToken);
    return found && isSameWait(found, request) ? undefined : found;
  };
  const now = await unlessDone(attempt(), findDecided).catch((refusal: unknown) => {
    const state = `${ownerAndAmount(request)} ${found ? 'is not' : 'may not be'} ${outcome}.`;
    throw new ApiError(`${state} ${errorText(refusal, failure)}`, 0);
  });
  const isOvertaken = !isDone(now, reason);
  return {
    now,
    isOvertaken,
    news: isOvertaken ? `${ownerAndAmount(request)} was decided meanwhile: ${statusLabel(now)}.` : done,
  };
}
