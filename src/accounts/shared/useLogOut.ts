import { useAction } from '@/core/data/useAction';
import { useSessionChange } from '@/core/navigation/useSessionChange';
import { useAuth } from '@/core/session/AuthProvider';

/** Ends the session, and goes back to the welcome. */
export function useLogOut() {
  const { signOut } = useAuth();
  const changeSession = useSessionChange();
  return useAction(
    () =>
      changeSession(async () => {
        // The login has ended here even when the phone can't forget it yet: that is tried again.
        await signOut().catch(() => undefined);
        return '/welcome';
      }),
    { failure: 'Unable to log out. Please try again.' },
  );
}
