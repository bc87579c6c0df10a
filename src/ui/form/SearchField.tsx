import { StyleSheet } from 'react-native';

import { IconButton } from '@/ui/button/IconButton';
import { colors } from '@/ui/theme/theme';

import { FormField } from './FormField';

type SearchFieldProps = {
  /** What is searched for. It stands in the empty field, too, unless that has a text of its own. */
  label: string;
  placeholder?: string;
  value: string;
  onChange: (value: string) => void;
  /** The keyboard's key. Results follow what is typed without it. */
  onSubmit?: () => void;
  clearLabel?: string;
};

export const SearchField = ({
  label,
  placeholder = label,
  value,
  onChange,
  onSubmit,
  clearLabel = 'Clear search',
}: SearchFieldProps) => (
  <FormField
    aria-label={label}
    icon="magnify"
    placeholder={placeholder}
    autoCapitalize="none"
    autoCorrect={false}
    returnKeyType="search"
    value={value}
    onChangeText={onChange}
    onSubmitEditing={onSubmit}
    rightSlot={
      value.trim() !== '' && (
        <IconButton
          icon="close-circle"
          size={20}
          color={colors.muted}
          label={clearLabel}
          onPress={() => onChange('')}
          style={styles.clear}
        />
      )
    }
  />
);

const styles = StyleSheet.create({ clear: { margin: 4 } });
