import { useState } from 'react';

import { useAction } from '@/core/data/useAction';
import { useSessionChange } from '@/core/navigation/useSessionChange';
import { useAuth } from '@/core/session/AuthProvider';
import { Button } from '@/ui/button/Button';
import { ConfirmationDialog } from '@/ui/overlay/ConfirmationDialog';

type LogOutButtonProps = {
  children: string;
  /** What can't be reached without signing in again. */
  closes: string;
};

/** Asks first. */
export function LogOutButton({ children, closes }: LogOutButtonProps) {
  const { signOut } = useAuth();
  const changeSession = useSessionChange();
  const [isAsking, setIsAsking] = useState(false);

  const leave = () =>
    changeSession(async () => {
      // The login has ended here even when the phone can't forget it yet: that is tried again.
      await signOut().catch(() => undefined);
      return '/welcome';
    });
  const logOut = useAction(leave, { failure: 'Unable to log out. Please try again.' });

  return (
    <>
      <Button tone="ghost" icon="logout" loading={logOut.isRunning} onPress={() => setIsAsking(true)}>
        {children}
      </Button>
      <ConfirmationDialog
        visible={isAsking}
        title="Log out?"
        confirmLabel="Log out"
        cancelLabel="Stay signed in"
        onCancel={() => setIsAsking(false)}
        onConfirm={() => {
          setIsAsking(false);
          void logOut.run();
        }}
      >
        You will need to sign in again to access your {closes}.
      </ConfirmationDialog>
    </>
  );
}
