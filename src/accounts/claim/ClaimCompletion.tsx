/*
 * Closes a claim and leads out of it by a single button. A player who has just accepted has a
 * session already and goes home; one who finds the claim completed earlier is signed out, if
 * anyone is signed in, and goes to sign-in. Both ways run through changeSession, inside an action
 * that supplies the button's progress and the failure text.
 */
import { useAction } from '@/core/data/useAction';
import { useSessionChange } from '@/core/navigation/useSessionChange';
import { useAuth } from '@/core/session/AuthProvider';
import { Button } from '@/ui/button/Button';
import { CheckList } from '@/ui/card/CheckList';
import { AppScreen } from '@/ui/screen/AppScreen';
import { BodyText } from '@/ui/text/BodyText';
import { DisplayText } from '@/ui/text/DisplayText';
import { LabelText } from '@/ui/text/LabelText';

/** The player has accepted, just now or earlier: then they sign in, whoever is signed in here. */
export function ClaimCompletion({ hasAccepted }: { hasAccepted: boolean }) {
  const { session, signOut } = useAuth();
  const changeSession = useSessionChange();
  const { run, isRunning } = useAction(
    () =>
      changeSession(async () => {
        // Must come before the sign-out, which would end the session that accepting has just
        // created.
        if (hasAccepted) return '/(player)/home';
        // The session here may be another person's, such as a guardian's. A failed sign-out does
        // not keep the player from the sign-in screen.
        if (session) await signOut().catch(() => undefined);
        return '/sign-in';
      }),
    { failure: 'Unable to open your account. Please try again.' },
  );
  return (
    <AppScreen>
      <LabelText>ACCOUNT HANDOVER COMPLETE</LabelText>
      <DisplayText>Your history moved with you</DisplayText>
      <BodyText>
        {hasAccepted ? 'Your Kevrando player account is ready.' : 'This account handover has already been completed.'}
      </BodyText>
      <CheckList
        items={[
          'Plans and enrollment history preserved',
          'Attendance and correction history preserved',
          'Tournament and payment history preserved',
        ]}
      />
      <Button icon={hasAccepted ? 'arrow-right' : 'login'} loading={isRunning} onPress={run}>
        {hasAccepted ? 'OPEN MY ACCOUNT' : 'SIGN IN TO YOUR ACCOUNT'}
      </Button>
    </AppScreen>
  );
}
