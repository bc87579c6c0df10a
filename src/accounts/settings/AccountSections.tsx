/*
 * Builds the menu sections for the name, email and phone of an account, and the entries for
 * resetting the password and deleting the account. A press on one of the three fields only reports
 * which it was; the parent opens the dialog.
 */
import { type Account } from '@/core/api/records/account';
import { formatPhone } from '@/core/domain/contacts';
import { type MenuEntry } from '@/ui/card/MenuPanel';
import { MenuSection } from '@/ui/card/MenuSection';

import { VerifiedMark } from './VerifiedMark';

/**
 * These names are also the keys of the dialogs in AccountSettingsScreen, so a further one needs a
 * dialog there.
 */
type Changeable = 'name' | 'email' | 'phone';

type AccountSectionsProps = {
  /** None while it loads. */
  account: Account | undefined;
  onChange: (what: Changeable) => void;
};

/** What is known of the login, and can be changed. */
export function AccountSections({ account, onChange }: AccountSectionsProps) {
  // Null, undefined and an empty string all give a muted 'Not added'.
  const entry = (what: Changeable, label: string, value: string | null | undefined) => ({
    label,
    title: value || 'Not added',
    titleColor: value ? undefined : ('muted' as const),
    actionIcon: 'pencil-outline' as const,
    onPress: () => onChange(what),
  });
  // Before the account is there, the name and email rows say 'Not added'. The verified mark needs
  // an email, so nothing is called unverified by then.
  const { full_name: name, email, phone, email_verified: isVerified = false } = account ?? {};
  return (
    <>
      <MenuSection
        title="Personal"
        entries={[
          {
            ...entry('name', 'Full name', name),
            icon: 'account-outline',
            'aria-label': `Full name: ${name || 'Not added'}`,
          },
        ]}
      />
      <MenuSection
        title="Contact"
        entries={[
          {
            ...entry('email', 'Email address', email),
            icon: 'email-outline',
            'aria-label': 'Change Email address',
            note: email ? <VerifiedMark isVerified={isVerified} /> : undefined,
          },
          {
            ...entry('phone', 'Mobile number', formatPhone(phone)),
            icon: 'phone-outline',
            'aria-label': 'Change Mobile number',
          },
        ]}
      />
    </>
  );
}

/**
 * An empty email becomes null just like a missing one, so the route does not carry an empty
 * identifier.
 */
export const passwordEntry = (email?: string | null): MenuEntry => ({
  icon: 'lock-outline',
  label: 'Password',
  title: 'Reset password',
  'aria-label': 'Password: Reset password',
  href: { pathname: '/forgot-password', params: { identifier: email || null } },
});

export const deletionEntry: MenuEntry = {
  icon: 'delete-outline',
  iconColor: 'danger',
  title: 'Delete Kevrando account',
  titleColor: 'danger',
  subtitle: 'Permanently delete your account and personal data',
  href: '/delete-account',
};
