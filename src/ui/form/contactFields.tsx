import { AuthField, type AuthFieldProps } from './AuthField';

type ContactFieldProps = Partial<AuthFieldProps>;

export const NameField = (props: ContactFieldProps) => (
  <AuthField required label="Full name" icon="account-outline" autoCapitalize="words" autoComplete="name" {...props} />
);

export const EmailField = (props: ContactFieldProps) => (
  <AuthField
    required
    label="Email address"
    icon="email-outline"
    placeholder="you@example.com"
    autoCapitalize="none"
    autoComplete="email"
    keyboardType="email-address"
    {...props}
  />
);

export const PhoneField = (props: ContactFieldProps) => (
  <AuthField
    required
    label="Mobile number"
    icon="phone-outline"
    placeholder="+91 98765 43210"
    autoComplete="tel"
    keyboardType="phone-pad"
    {...props}
  />
);
