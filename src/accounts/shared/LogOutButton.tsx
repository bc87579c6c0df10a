import { useState } from 'react';

import { Button } from '@/ui/button/Button';
import { ConfirmationDialog } from '@/ui/overlay/ConfirmationDialog';

import { useLogOut } from './useLogOut';

type LogOutButtonProps = {
  children: string;
  /** What can't be reached without signing in again. */
  closes: string;
};

/** Asks first. */
export function LogOutButton({ children, closes }: LogOutButtonProps) {
  const logOut = useLogOut();
  const [isAsking, setIsAsking] = useState(false);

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
