import { Pressable, StyleSheet, View } from 'react-native';

import { TextInput } from '@/ui/form/TextInput';
import { Icon } from '@/ui/text/Icon';
import { colors, fonts, radius, spacing } from '@/ui/theme/theme';

type SearchBoxProps = { text: string; onChange: (text: string) => void; onSubmit: () => void };

export const SearchBox = ({ text, onChange, onSubmit }: SearchBoxProps) => (
  <View style={styles.box}>
    <Icon name="magnify" size={22} color={colors.muted} />
    <TextInput
      aria-label="Search academies or tournaments"
      placeholder="Search academies or tournaments"
      placeholderTextColor={colors.mutedDark}
      autoCapitalize="none"
      autoCorrect={false}
      returnKeyType="search"
      value={text}
      onChangeText={onChange}
      onSubmitEditing={onSubmit}
      style={styles.input}
    />
    {text.trim() !== '' && (
      <Pressable role="button" aria-label="Clear search text" hitSlop={10} onPress={() => onChange('')}>
        <Icon name="close-circle" size={20} color={colors.muted} />
      </Pressable>
    )}
  </View>
);

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 52,
    paddingHorizontal: spacing.lg,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.border,
    borderRadius: radius.md,
    backgroundColor: colors.backgroundRaised,
  },
  input: { flex: 1, minWidth: 0, minHeight: 50, color: colors.text, fontFamily: fonts.body, fontSize: 15 },
});
