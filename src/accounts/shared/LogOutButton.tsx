/*
 * A button that logs out after a question has been confirmed.
 */
import { Button } from '@/ui/button/Button';
import { useQuestion } from '@/ui/overlay/useQuestion';

import { useLogOut } from './useLogOut';

type LogOutButtonProps = {
  /**
   * The label of the button.
   */
  children: string;
  /** What can't be reached without signing in again. */
  closes: string;
};

/** Asks first. */
export function LogOutButton({ children, closes }: LogOutButtonProps) {
  const logOut = useLogOut();
  // With `closes` as "bookings" the body ends in "to access your bookings." The question appears
  // only because its `element` is rendered beside the button.
  const question = useQuestion(() => ({
    title: 'Log out?',
    body: `You will need to sign in again to access your ${closes}.`,
    confirmLabel: 'Log out',
    cancelLabel: 'Stay signed in',
    onConfirm: logOut.run,
  }));

  return (
    <>
      <Button tone="ghost" icon="logout" loading={logOut.isRunning} onPress={question.ask}>
        {children}
      </Button>
      {question.element}
    </>
  );
}
