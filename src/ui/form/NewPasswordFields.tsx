import { type useFields } from '@/core/data/useFields';

import { LegalConsentRow } from './LegalConsentRow';
import { PasswordField } from './PasswordField';

type Values = { password: string; confirmation: string; hasConsented: boolean };

type NewPasswordFieldsProps = Pick<ReturnType<typeof useFields<Values>>, 'values' | 'change' | 'field'> & {
  /** What the second toggle says that it shows and hides. */
  confirmationSubject?: string;
};

/** What every new login ends with: its password, twice, and the consent. */
export const NewPasswordFields = ({ values, change, field, confirmationSubject }: NewPasswordFieldsProps) => (
  <>
    <PasswordField required {...field('password')} />
    <PasswordField
      required
      label="Confirm password"
      icon="lock-check-outline"
      subject={confirmationSubject}
      {...field('confirmation')}
    />
    <LegalConsentRow checked={values.hasConsented} onChange={(hasConsented) => change({ hasConsented })} />
  </>
);
