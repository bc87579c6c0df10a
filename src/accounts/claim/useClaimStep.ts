import { useState } from 'react';

import { useAction } from '@/core/data/useAction';
import { type useTopAlert } from '@/ui/overlay/useTopAlert';

type Step = 'email' | 'phone-request' | 'phone-confirm' | 'evidence' | 'accept' | 'decline';

export type ClaimStep = ReturnType<typeof useClaimStep>;

/** What the player does about the invitation, one step at a time. Each answers what the player is told of it. */
export function useClaimStep({ show, showError, hide }: ReturnType<typeof useTopAlert>, onFailure: () => void) {
  const [step, setStep] = useState<Step>();
  const { run, isRunning } = useAction((act: () => Promise<string | undefined>) => act(), {
    failure: 'The account handover could not be updated. Please try again.',
    onFailure: (error) => {
      showError(error);
      onFailure();
    },
    onDone: (news) => news && show(news),
    newsAfterLeaving: (news) => news,
  });
  return {
    isBusy: isRunning,
    isRunning: (name: Step) => isRunning && step === name,
    start: (name: Step, act: () => Promise<string | undefined>) => {
      if (isRunning) return;
      hide();
      setStep(name);
      void run(act);
    },
  };
}
