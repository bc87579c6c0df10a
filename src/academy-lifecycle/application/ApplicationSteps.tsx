import { StyleSheet, View } from 'react-native';

import { LabelText } from '@/ui/text/LabelText';
import { colors, radius, spacing } from '@/ui/theme/theme';

const steps = ['Owner', 'Academy', 'Sports', 'Location', 'Review'];

/** How far the academy has come: all of the application is done, and the last step is the review. */
export const ApplicationSteps = ({ isPaused }: { isPaused: boolean }) => (
  <>
    <View style={styles.bars}>
      {steps.map((step) => (
        <View key={step} style={[styles.bar, step === 'Review' && styles.lit]} />
      ))}
    </View>
    <LabelText color="muted" style={styles.text}>
      {isPaused ? 'Workspace access paused' : 'Step 5 of 5'}
    </LabelText>
  </>
);

const styles = StyleSheet.create({
  bars: { flexDirection: 'row', justifyContent: 'center', gap: spacing.sm },
  bar: { width: 28, height: 4, borderRadius: radius.sm, backgroundColor: colors.surfaceMuted },
  lit: { backgroundColor: colors.lime },
  text: { textAlign: 'center' },
});
