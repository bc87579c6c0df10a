import { useRef, useState } from 'react';
import { type ScrollView, type View } from 'react-native';

import { moveFocus } from '@/platform/moveFocus';

import { createStepMotion } from './stepMotion';
import { wizardSteps } from './wizardSteps';

export function useWizardSteps(first: number) {
  const [step, setStep] = useState(first);
  const [isMoving, setIsMoving] = useState(false);
  const [motion] = useState(() => createStepMotion(first));
  const scrollView = useRef<ScrollView>(null);
  const content = useRef<View>(null);

  return {
    step,
    isLast: step === wizardSteps.length - 1,
    /** No other step can be opened until this one stands still. */
    isMoving,
    motion,
    scrollView,
    content,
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
        // The pressed button stands below all that is new, or is gone.
        if (content.current) moveFocus(content.current);
        if (show === 'message') scrollView.current?.scrollToEnd();
      };
      motion.run(next, next > step ? 1 : -1, replace, settle);
    },
  };
}

export type WizardSteps = ReturnType<typeof useWizardSteps>;
