import { useState } from 'react';

import { AuthField, type AuthFieldProps } from './AuthField';
import { PasswordToggle } from './PasswordToggle';

type PasswordFieldProps = Omit<AuthFieldProps, 'icon' | 'label'> & {
  label?: string;
  icon?: AuthFieldProps['icon'];
  /** What the toggle says that it shows and hides. */
  subject?: string;
};

/** Hidden until its own toggle shows it. */
export function PasswordField({
  label = 'Password',
  icon = 'lock-outline',
  subject = 'password',
  ...field
}: PasswordFieldProps) {
  const [isVisible, setIsVisible] = useState(false);
  return (
    <AuthField
      label={label}
      icon={icon}
      placeholder={label}
      autoCapitalize="none"
      autoCorrect={false}
      autoComplete="new-password"
      {...field}
      secureTextEntry={!isVisible}
      rightSlot={<PasswordToggle subject={subject} isVisible={isVisible} onPress={() => setIsVisible(!isVisible)} />}
    />
  );
}
