import { type ReactNode, useEffect } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { Button } from '@/ui/button/Button';
import { FormCard } from '@/ui/form/FormCard';
import { FormError } from '@/ui/form/FormError';
import { FormFrame } from '@/ui/form/FormFrame';
import { FormHeading } from '@/ui/form/FormHeading';
import { spacing } from '@/ui/theme/theme';

import { type ApplicationMode } from './academyForm';
import { LicenseStep } from './LicenseStep';
import { LocationStep } from './LocationStep';
import { OwnerStep } from './OwnerStep';
import { ProfileStep } from './ProfileStep';
import { SportsStep } from './SportsStep';
import { StepTrack } from './StepTrack';
import { type AcademyFormState } from './useAcademyForm';
import { useLocationSearch } from './useLocationSearch';
import { type WizardSteps, wizardSteps } from './useWizardSteps';

type AcademyWizardProps = {
  mode: ApplicationMode;
  title: string;
  subtitle: string;
  steps: WizardSteps;
  state: AcademyFormState;
  error?: string;
  isBusy: boolean;
  /** Until then there is nothing to edit. */
  isReady?: boolean;
  /** What leads on from the current step. */
  mainButton: ReactNode;
  /** Part of the second step. */
  publicVisual?: ReactNode;
  footer: ReactNode;
};

/** The five steps of an academy's application, for a new one and for one that is there already. */
export function AcademyWizard({
  mode,
  title,
  subtitle,
  steps,
  state,
  error,
  isBusy,
  isReady = true,
  mainButton,
  publicVisual,
  footer,
}: AcademyWizardProps) {
  const { step, isMoving, goTo, motion, scrollView } = steps;
  // Lives here, so that a search goes on while another step is shown.
  const search = useLocationSearch(state);
  // What is entered meanwhile would be replaced by what loads, or be missing in what is sent.
  const isLocked = isBusy || !isReady;
  const form = { ...state, isLocked };

  // The button that it answers may stand far above it.
  useEffect(() => {
    if (error) scrollView.current?.scrollToEnd();
  }, [error, scrollView]);

  const contents = [
    <OwnerStep key="owner" mode={mode} state={form} />,
    <ProfileStep key="academy" state={form}>
      {publicVisual}
    </ProfileStep>,
    <SportsStep key="sports" state={state} />,
    <LocationStep key="location" state={form} search={search} />,
    <LicenseStep key="license" state={form} />,
  ];

  return (
    <FormFrame scrollView={scrollView}>
      <FormHeading
        logoSize={mode === 'edit' ? undefined : 68}
        eyebrow={`Step ${step + 1} of ${wizardSteps.length}`}
        title={title}
      >
        {subtitle}
      </FormHeading>
      <StepTrack steps={steps} onPress={mode === 'edit' ? goTo : undefined} />

      <Animated.View style={motion.card}>
        <FormCard>
          <View style={[styles.content, isLocked && styles.locked]}>{contents[step]}</View>
          <FormError>{error}</FormError>
          <View style={styles.actions}>
            {step > 0 && (
              <Button tone="outline" disabled={isBusy || isMoving} onPress={() => goTo(step - 1)}>
                Back
              </Button>
            )}
            <View style={styles.main}>{mainButton}</View>
          </View>
        </FormCard>
      </Animated.View>

      {footer}
    </FormFrame>
  );
}

const styles = StyleSheet.create({
  content: { gap: spacing.lg },
  locked: { pointerEvents: 'none' },
  actions: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  main: { flex: 1 },
});
