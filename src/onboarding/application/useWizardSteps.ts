import { useRef, useState } from 'react';
import { type ScrollView } from 'react-native';

import { createStepMotion } from './stepMotion';

export const wizardSteps = ['Owner', 'Academy', 'Sports', 'Location', 'License'] as const;

export function useWizardSteps(first: number) {
  const [step, setStep] = useState(first);
  const [isMoving, setIsMoving] = useState(false);
  const [motion] = useState(() => createStepMotion(first));
  const scrollView = useRef<ScrollView>(null);

  return {
    step,
    /** No other step can be opened until this one stands still. */
    isMoving,
    motion,
    scrollView,
    /** A message stands at the end of its step. */
    goTo: (next: number, show: 'top' | 'message' = 'top') => {
      if (isMoving || next === step || !wizardSteps[next]) return;
      setIsMoving(true);
      const replace = () => {
        setStep(next);
        scrollView.current?.scrollTo({ y: 0, animated: false });
      };
      const settle = () => {
        setIsMoving(false);
        if (show === 'message') scrollView.current?.scrollToEnd();
      };
      motion.run(next, next > step ? 1 : -1, replace, settle);
    },
  };
}

export type WizardSteps = ReturnType<typeof useWizardSteps>;
