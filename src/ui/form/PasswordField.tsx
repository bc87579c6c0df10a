import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { IconButton } from '@/ui/button/IconButton';
import { colors } from '@/ui/theme/theme';

import { FormField, type FormFieldProps } from './FormField';

type PasswordFieldProps = FormFieldProps & {
  /** What the toggle says that it shows and hides. */
  subject?: string;
  /** A state that fields share which are shown and hidden together. */
  visibility?: [isVisible: boolean, setIsVisible: (isVisible: boolean) => void];
};

/** Hidden until its toggle shows it. */
export function PasswordField({ label = 'Password', subject = 'password', visibility, ...field }: PasswordFieldProps) {
  const own = useState(false);
  const [isVisible, setIsVisible] = visibility ?? own;
  return (
    <FormField
      label={label}
      icon="lock-outline"
      placeholder={label}
      autoCapitalize="none"
      autoCorrect={false}
      autoComplete="new-password"
      {...field}
      secureTextEntry={!isVisible}
      rightSlot={
        <IconButton
          icon={isVisible ? 'eye-outline' : 'eye-off-outline'}
          size={20}
          color={colors.muted}
          label={`${isVisible ? 'Hide' : 'Show'} ${subject}`}
          onPress={() => setIsVisible(!isVisible)}
          style={styles.toggle}
        />
      }
    />
  );
}

const styles = StyleSheet.create({ toggle: { margin: 4 } });
