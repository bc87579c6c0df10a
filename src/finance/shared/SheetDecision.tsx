import { StyleSheet, View } from 'react-native';

import { Button } from '@/ui/button/Button';
import { spacing } from '@/ui/theme/theme';

type SheetDecisionProps = {
  /** What is about to happen, for good. */
  children: string;
  /** Says so while it does. */
  runningLabel: string;
  isReady: boolean;
  isRunning: boolean;
  onConfirm: () => void;
  onBack: () => void;
};

/** At the foot of a sheet on which the academy looks at a grave step before it takes it. */
export const SheetDecision = ({
  children,
  runningLabel,
  isReady,
  isRunning,
  onConfirm,
  onBack,
}: SheetDecisionProps) => (
  <View style={styles.row}>
    <Button tone="outline" disabled={isRunning} onPress={onBack} style={styles.back}>
      Back
    </Button>
    <Button
      disabled={!isReady}
      loading={isRunning}
      loadingLabel={runningLabel}
      onPress={onConfirm}
      style={styles.confirm}
    >
      {children}
    </Button>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.md, paddingTop: spacing.lg },
  back: { flex: 2 },
  confirm: { flex: 3 },
});
