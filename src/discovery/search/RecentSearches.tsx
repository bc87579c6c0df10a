import { Pressable, StyleSheet, View } from 'react-native';

import { Icon } from '@/ui/text/Icon';
import { LabelText } from '@/ui/text/LabelText';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

export const RecentSearches = ({ terms, onPress }: { terms: string[]; onPress: (term: string) => void }) => (
  <View style={styles.section}>
    <LabelText color="muted">Recent Searches</LabelText>
    <View style={styles.chips}>
      {terms.map((term) => (
        <Pressable key={term} role="button" onPress={() => onPress(term)} style={styles.chip}>
          <Icon name="history" size={16} color={colors.muted} />
          <Text numberOfLines={1} adjustsFontSizeToFit={false} look="cardText" style={styles.term}>
            {term}
          </Text>
        </Pressable>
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
    gap: 6,
    maxWidth: '100%',
    minHeight: 38,
    paddingHorizontal: spacing.md,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.border,
    borderRadius: 999,
    backgroundColor: colors.card,
  },
  term: { flexShrink: 1 },
});
