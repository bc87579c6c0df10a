import { type ReactNode } from 'react';

import { type Fields, useField } from '@/core/data/useFields';
import { type Route } from '@/core/navigation/routes';

import { LegalConsentRow } from './LegalConsentRow';
import { PasswordField } from './PasswordField';

type Values = { password: string; confirmation: string; hasConsented: boolean };

type NewPasswordFieldsProps = {
  fields: Fields<Values>;
  /** What the second toggle says that it shows and hides. */
  confirmationSubject?: string;
  /** Where the legal documents lead back to. */
  from?: Route;
  /** What is said about the passwords. */
  children?: ReactNode;
};

/** What every new login ends with: its password, twice, and the consent. */
export function NewPasswordFields({
  fields,
  confirmationSubject,
  from = '/register',
  children,
}: NewPasswordFieldsProps) {
  const [hasConsented, setHasConsented] = useField(fields.hasConsented);
  return (
    <>
      <PasswordField required field={fields.password} />
      <PasswordField
        required
        label="Confirm password"
        icon="lock-check-outline"
        subject={confirmationSubject}
        field={fields.confirmation}
      />
      {children}
      <LegalConsentRow from={from} checked={hasConsented} onChange={setHasConsented}>
        I agree to the current Terms & Conditions and acknowledge the Privacy Notice.
      </LegalConsentRow>
    </>
  );
}
