import { type ReactNode } from 'react';

import { authApi } from '@/core/api/authApi';
import { type Account } from '@/core/api/records/account';
import { useAction } from '@/core/data/useAction';
import { useLoad } from '@/core/data/useLoad';
import { formatPhone, normalizeEmail, normalizeIndianMobile } from '@/core/domain/contacts';
import { joinTexts } from '@/core/format';
import { type RouteParams } from '@/core/navigation/routes';
import { useSessionChange } from '@/core/navigation/useSessionChange';
import { useAuth } from '@/core/session/AuthProvider';
import { Button } from '@/ui/button/Button';
import { SectionCard } from '@/ui/card/SectionCard';
import { FormError } from '@/ui/form/FormError';
import { StateCard } from '@/ui/loading/StateCard';
import { Text } from '@/ui/text/Text';

type Invited = { invited_email?: string | null; invited_phone?: string | null };

type InvitedAccountProps = {
  invitation: Invited;
  /** How the sign-in comes back here. */
  signIn: RouteParams<'/sign-in'>;
  /** What only the invited account can do. */
  children: ReactNode;
};

/** The account that is signed in here, where an invitation is for another one. Without an answer the backend decides. */
export function useOtherAccount(invitation: Invited) {
  const { session } = useAuth();
  const { data, isLoading } = useLoad(authApi.me, session && [session.accessToken]);
  return { other: data && !isFor(invitation, data) ? data : undefined, isChecking: isLoading && !data };
}

/** Whoever is signed in with another account reads whom an invitation is for, and can change to that one. */
export function InvitedAccount({ invitation, signIn, children }: InvitedAccountProps) {
  const { signOut } = useAuth();
  const changeSession = useSessionChange();
  const { other, isChecking } = useOtherAccount(invitation);
  const change = useAction(
    () =>
      changeSession(async () => {
        await signOut().catch(() => undefined);
        return { pathname: '/sign-in', params: signIn };
      }),
    { failure: 'Unable to log out. Please try again.' },
  );

  if (isChecking) return <StateCard title="Checking your account" />;
  if (!other) return children;
  return (
    <SectionCard icon="account-switch-outline" title="This invitation is for another account">
      <Text look="cardText">
        {`It was sent to ${joinTexts([invitation.invited_email, formatPhone(invitation.invited_phone)], ' · ')}, and you are signed in as ${other.full_name}.`}
      </Text>
      <FormError>{change.error}</FormError>
      <Button icon="account-switch-outline" loading={change.isRunning} onPress={change.run}>
        LOG OUT AND SWITCH
      </Button>
    </SectionCard>
  );
}

/** Without contacts nobody can tell. */
function isFor({ invited_email, invited_phone }: Invited, { email, phone }: Account) {
  const address = normalizeEmail(invited_email ?? '');
  const number = normalizeIndianMobile(invited_phone ?? '');
  if (!address && !number) return true;
  return (
    (address !== undefined && address === normalizeEmail(email ?? '')) ||
    (number !== undefined && number === normalizeIndianMobile(phone ?? ''))
  );
}
