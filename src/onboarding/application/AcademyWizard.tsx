import { type ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { type useEditor } from '@/core/data/useEditor';
import { Button, type ButtonProps } from '@/ui/button/Button';
import { FormCard } from '@/ui/form/FormCard';
import { FormError } from '@/ui/form/FormError';
import { FormFrame } from '@/ui/form/FormFrame';
import { FormHeading } from '@/ui/form/FormHeading';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

import { type AcademyForm } from './academyForm';
import { type StepProps } from './stepProps';
import { StepTrack } from './StepTrack';
import { useLocationSearch } from './useLocationSearch';
import { type WizardSteps } from './useWizardSteps';
import { wizardSteps } from './wizardSteps';

export type AcademyEditing = ReturnType<typeof useEditor<AcademyForm, [], void>>;

export const SAVE_AS_DRAFT = 'SAVE AS DRAFT';

type AcademyWizardProps = Pick<StepProps, 'mode' | 'publicVisual'> & {
  title: string;
  subtitle: string;
  steps: WizardSteps;
  editor: AcademyEditing;
  /** The main button saves, and nobody reviews that yet. */
  isDraft?: boolean;
  /** What leads on from the current step. */
  mainButton: ButtonProps;
  footer: ReactNode;
  /** Above the step. */
  children?: ReactNode;
};

/** The five steps of an academy's application, for a new one and for one that is there already. */
export function AcademyWizard({
  mode,
  title,
  subtitle,
  steps,
  editor,
  isDraft,
  mainButton,
  publicVisual,
  footer,
  children,
}: AcademyWizardProps) {
  const { step, isLast, isMoving, goTo, motion, scrollView, content } = steps;
  // More stands below the last text, so that only a press on the button sends the application.
  const isSending = mode === 'edit' || isLast;
  const { error, say, isSaving } = editor;
  // Lives here, so that a search goes on while another step is shown.
  const search = useLocationSearch(editor, say);
  const { Content } = wizardSteps[step]!;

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

      {children}
      <Animated.View style={motion.card}>
        <FormCard onSubmit={isSending || mainButton.disabled ? undefined : mainButton.onPress}>
          <View ref={content} tabIndex={-1} style={[styles.content, isSaving && styles.locked]}>
            <Content mode={mode} form={editor} say={say} search={search} publicVisual={publicVisual} />
          </View>
          {isDraft && <Text look="caption">To send the academy for review, confirm its location in step 4.</Text>}
          <FormError>{error}</FormError>
          <View style={styles.actions}>
            {step > 0 && (
              <Button tone="outline" disabled={isSaving || isMoving} onPress={() => goTo(step - 1)}>
                Back
              </Button>
            )}
            <Button {...mainButton} style={styles.main} />
          </View>
        </FormCard>
      </Animated.View>

      {footer}
    </FormFrame>
  );
}

const styles = StyleSheet.create({
  // A browser would frame it when it gets the focus.
  content: { gap: spacing.lg, outlineStyle: 'solid', outlineWidth: 0 },
  locked: { pointerEvents: 'none' },
  actions: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  main: { flex: 1 },
});
