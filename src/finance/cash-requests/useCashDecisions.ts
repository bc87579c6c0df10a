import { useState } from 'react';

import { ApiError } from '@/core/api/client';
import { commerceApi } from '@/core/api/commerceApi';
import { type CashRequest } from '@/core/api/records/finance';
import { useAction } from '@/core/data/useAction';
import { isSecondPress } from '@/platform/quickPress';

type Surroundings = {
  reload: () => Promise<unknown>;
  /** Nothing is left to decide about this request, whoever has done it. */
  onDecided: (request: CashRequest) => void;
  onDone: (message: string) => void;
  onFailure: (reason: string) => void;
};

type Texts = { failure: string; done: string };

/** How long a finger needs to stop, in ms. */
const REACTION = 300;

/** Nothing else is decided until the list shows what has come of it. */
function useDecision<Args extends unknown[]>(
  send: (request: CashRequest, ...args: Args) => Promise<unknown>,
  { failure, done }: Texts,
  { reload, onDecided, onDone, onFailure }: Surroundings,
) {
  return useAction(
    async (request: CashRequest, ...args: Args) => {
      try {
        await send(request, ...args);
      } catch (reason) {
        if (reason instanceof ApiError && reason.status === 409) onDecided(request);
        throw reason;
      }
      onDecided(request);
      await reload();
      // Another card has come up under the finger, which may have been on its way to the last one.
      await new Promise((resolve) => setTimeout(resolve, REACTION));
    },
    {
      failure,
      onDone: () => onDone(done),
      onFailure: (reason) => {
        onFailure(reason);
        // A colleague may have decided already, or the answer got lost.
        void reload();
      },
    },
  );
}

/** What an academy does about requests to pay in cash, one at a time. */
export function useCashDecisions(accessToken: string, surroundings: Surroundings) {
  const [id, setId] = useState<string>();
  const approval = useDecision(
    (request: CashRequest) => commerceApi.approveCashRequest(request.id, null, accessToken),
    {
      failure: 'Unable to approve this cash request.',
      done: 'Cash received. The enrollment or tournament entry is now active.',
    },
    surroundings,
  );
  const rejection = useDecision(
    (request: CashRequest, reason: string) => commerceApi.rejectCashRequest(request.id, reason, accessToken),
    {
      failure: 'Unable to reject this cash request.',
      done: 'Cash request rejected. The player can choose another payment method.',
    },
    surroundings,
  );
  const refund = useDecision(
    (request: CashRequest) => commerceApi.completeCashRefund(request.pending_cash_refund_id!, accessToken),
    { failure: 'Unable to complete this cash refund.', done: 'Cash refund marked as returned to the player.' },
    surroundings,
  );
  const isRunning = approval.isRunning || rejection.isRunning || refund.isRunning;

  const oneAtATime =
    <Args extends unknown[]>(run: (request: CashRequest, ...args: Args) => Promise<unknown>) =>
    async (request: CashRequest, ...args: Args) => {
      if (isRunning || isSecondPress()) return;
      setId(request.id);
      await run(request, ...args);
    };
  return {
    approve: oneAtATime(approval.run),
    reject: oneAtATime(rejection.run),
    completeRefund: oneAtATime(refund.run),
    /** The request that is being decided. */
    actingOn: isRunning ? id : undefined,
  };
}
