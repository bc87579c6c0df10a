/*
 * Draws the heading of the session log with a button that flips its order. It keeps no state: a
 * press hands the opposite direction to `onSort`, and the text changes once the caller passes that
 * direction back in.
 */
import { StyleSheet, View } from 'react-native';

import { TextButton } from '@/ui/button/TextButton';
import { HeadingText } from '@/ui/text/HeadingText';
import { spacing } from '@/ui/theme/theme';

import { type SortDirection } from './sessionLog';

type SessionLogHeaderProps = { direction: SortDirection; onSort: (direction: SortDirection) => void };

export function SessionLogHeader({ direction, onSort }: SessionLogHeaderProps) {
  // The visible text and the arrow tell the current order, the accessible label the one a press
  // leads to.
  const other = direction === 'newest' ? 'oldest' : 'newest';
  return (
    <View style={styles.header}>
      <HeadingText look="sectionTitle" style={styles.title}>
        SESSION LOG
      </HeadingText>
      <TextButton
        aria-label={`Sort sessions by ${other}`}
        icon={direction === 'newest' ? 'arrow-down' : 'arrow-up'}
        onPress={() => onSort(other)}
      >
        {`Sorted by ${direction}`}
      </TextButton>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  title: { flex: 1 },
});
