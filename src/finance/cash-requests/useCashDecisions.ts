import { useState } from 'react';

import { type CashRequest } from '@/core/api/records/finance';
import { useAction } from '@/core/data/useAction';

import { decideCash, type Decision } from './decideCash';

type Surroundings = {
  academyId: string;
  accessToken: string;
  /** A request has been decided, whoever has done it: brings the list up to date. */
  onDecided: (before: CashRequest, now: CashRequest) => Promise<void>;
  onDone: (news: string) => void;
  onFailure: (reason: string) => void;
};

/**
 * What an academy does about cash, one request at a time. After a failure the list stays as it is: who presses again at
 * the same place means the same player.
 */
export function useCashDecisions({ academyId, accessToken, onDecided, onDone, onFailure }: Surroundings) {
  const [id, setId] = useState<string>();
  const { run, isRunning } = useAction(
    async (decision: Decision) => {
      setId(decision.request.id);
      const end = await decideCash(decision, academyId, accessToken);
      await onDecided(decision.request, end.now);
      return end;
    },
    {
      failure: 'Unable to update this cash request.',
      onFailure,
      onDone: ({ news, isOvertaken }) => (isOvertaken ? onFailure(news) : onDone(news)),
      newsAfterLeaving: ({ news, isOvertaken }) => (isOvertaken ? news : undefined),
    },
  );
  return {
    decide: run,
    /** The request that is being decided. */
    actingOn: isRunning ? id : undefined,
  };
}
