/*
 * Shows the wizard's steps as numbered dots joined by a line that fills up to the current step.
 * The dots take their colours from `step` and change at once, while the line follows the animated
 * `motion.progress`. With `onPress` the dots act as buttons; without it they only inform.
 */
import { Animated, Pressable, StyleSheet, View } from 'react-native';

import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { type WizardSteps } from './useWizardSteps';
import { wizardSteps } from './wizardSteps';

/**
 * Diameter of a dot in points; the corner radius and the height of the line are worked out from
 * it.
 */
const DOT = 30;

type StepTrackProps = {
  steps: WizardSteps;
  /** Opens a step; without it the dots only show how far one has come. */
  onPress?: (step: number) => void;
};

/**
 * Presses are refused while `isMoving`, so a second change of step can't start from here during
 * the first.
 */
export function StepTrack({ steps: { step: current, isMoving, motion }, onPress }: StepTrackProps) {
  // Turns a step index into the filled share of the line: with five steps, index 2 gives 2 / 4 =
  // 0.5.
  const filled = motion.progress.interpolate({ inputRange: [0, wizardSteps.length - 1], outputRange: [0, 1] });
  return (
    <View style={styles.track}>
      <View style={styles.connector}>
        <Animated.View style={[styles.filled, { transform: [{ scaleX: filled }] }]} />
      </View>
      {wizardSteps.map(({ name }, step) => (
        <Pressable
          key={name}
          role={onPress ? 'button' : undefined}
          aria-label={onPress && `Step ${step + 1}: ${name}`}
          disabled={!onPress || isMoving}
          onPress={() => onPress?.(step)}
          style={styles.step}
        >
          <View style={[styles.dot, step <= current && styles.active]}>
            <Text look="chip" color={step <= current ? 'black' : 'muted'}>
              {step + 1}
            </Text>
          </View>
          <Text numberOfLines={1} look="caption" color={step === current ? 'lime' : 'muted'}>
            {name}
          </Text>
        </Pressable>
      ))}
    </View>
  );
}

/**
 * The 10% insets fit five equal columns, whose outer centres lie at 10% and 90%; another number of
 * steps needs other insets. The line's top is 30 / 2 - 1 = 14, which centres its 2 points on the
 * dots. `filled` is scaled from its left edge, since a native animation can drive a transform but
 * not a width.
 */
const styles = StyleSheet.create({
  track: { flexDirection: 'row' },
  // From the middle of the first dot to the middle of the last.
  connector: {
    position: 'absolute',
    top: DOT / 2 - 1,
    left: '10%',
    right: '10%',
    height: 2,
    backgroundColor: colors.border,
  },
  filled: { flex: 1, backgroundColor: colors.lime, transformOrigin: 'left' },
  step: { flex: 1, alignItems: 'center', gap: spacing.xs },
  dot: {
    alignItems: 'center',
    justifyContent: 'center',
    width: DOT,
    height: DOT,
    borderWidth: 1.5,
    borderColor: colors.border,
    borderRadius: DOT / 2,
    backgroundColor: colors.backgroundRaised,
  },
  active: { borderColor: colors.lime, backgroundColor: colors.lime },
});
