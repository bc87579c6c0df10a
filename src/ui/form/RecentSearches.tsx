import { Pressable, StyleSheet, View } from 'react-native';

import { IconButton } from '@/ui/button/IconButton';
import { Icon } from '@/ui/text/Icon';
import { LabelText } from '@/ui/text/LabelText';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

type RecentSearchesProps = { terms: string[]; onPress: (term: string) => void; onRemove?: (term: string) => void };

/** Earlier searches, to be put into the field again. */
export const RecentSearches = ({ terms, onPress, onRemove }: RecentSearchesProps) => (
  <View style={styles.section}>
    <LabelText color="muted">Recent Searches</LabelText>
    <View style={styles.chips}>
      {terms.map((term) => (
        <View key={term} style={[styles.chip, onRemove && styles.half]}>
          <Pressable role="button" onPress={() => onPress(term)} style={styles.term}>
            <Icon name="history" size={16} color={colors.muted} />
            <Text numberOfLines={1} adjustsFontSizeToFit={false} look="cardText" style={styles.text}>
              {term}
            </Text>
          </Pressable>
          {onRemove && (
            <IconButton
              icon="close"
              size={16}
              color={colors.muted}
              label={`Remove ${term} from recent searches`}
              onPress={() => onRemove(term)}
              style={styles.remove}
            />
          )}
        </View>
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  section: { gap: spacing.sm },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    maxWidth: '100%',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.border,
    borderRadius: 999,
    backgroundColor: colors.card,
  },
  half: { maxWidth: '48%' },
  term: {
    flexDirection: 'row',
    alignItems: 'center',
    flexShrink: 1,
    gap: 6,
    minHeight: 38,
    paddingHorizontal: spacing.md,
  },
  text: { flexShrink: 1 },
  remove: { marginLeft: -spacing.lg },
});
