import { FormField, type FormFieldProps } from './FormField';

type ContactFieldProps = Partial<FormFieldProps>;

export const NameField = (props: ContactFieldProps) => (
  <FormField required label="Full name" icon="account-outline" autoCapitalize="words" autoComplete="name" {...props} />
);

export const EmailField = (props: ContactFieldProps) => (
  <FormField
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

/** For the six digits that were sent to somebody. */
export const CodeField = (props: ContactFieldProps) => (
  <FormField
    required
    label="Verification code"
    icon="shield-key-outline"
    placeholder="000000"
    autoComplete="one-time-code"
    keyboardType="number-pad"
    maxLength={6}
    {...props}
  />
);

export const PhoneField = (props: ContactFieldProps) => (
  <FormField
    required
    label="Mobile number"
    icon="phone-outline"
    placeholder="+91 98765 43210"
    autoComplete="tel"
    keyboardType="phone-pad"
    {...props}
  />
);
