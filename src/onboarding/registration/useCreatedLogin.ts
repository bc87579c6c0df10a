import { useEffect } from 'react';

import { authApi } from '@/core/api/authApi';
import { useLoad } from '@/core/data/useLoad';
import { type AuthSession } from '@/core/session/authSession';
import { type Owner, ownerOf } from '@/onboarding/application/academyForm';

/**
 * For a form that creates a login, and may find it created already: by an attempt that ended on the way, or long ago. Its
 * details then stand in the form as they are, and can't be changed there.
 */
export function useCreatedLogin(session: AuthSession | undefined, put: (details: Owner) => void, when = true) {
  const account = useLoad(authApi.me, session && [session.accessToken], {
    failure: 'Unable to load your account details.',
    when,
  });
  useEffect(() => {
    if (account.data) put(ownerOf(account.data));
  }, [account.data, put]);
  return account;
}
