/*
 * Frames the player profiles with a header, an introduction and a note on guardian enrollment.
 * Loading, choosing and creating are left to PlayerProfiles, which gets the session and the screen
 * that the user came from.
 */
import { useRouter } from 'expo-router';

import { navigateBack } from '@/core/navigation/routeHelpers';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { Card } from '@/ui/card/Card';
import { FormHeading } from '@/ui/form/FormHeading';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';
import { BodyText } from '@/ui/text/BodyText';
import { HeadingText } from '@/ui/text/HeadingText';

import { PlayerProfiles } from './PlayerProfiles';

/** Where everyone is sent who wants to do something as a player, and has none. */
export function AddPlayerScreen() {
  const router = useRouter();
  // Used twice: the back button returns there, and PlayerProfiles goes on there once a player is
  // chosen. Without it, back leads to the profile tab.
  const { from } = useRouteParams('/add-player');
  // As the key of PlayerProfiles, login makes React mount it anew when the login changes, so
  // component state such as a half-filled form does not pass to the next one.
  const { session, login } = useAuth();
  return (
    <AppScreen>
      <ScreenHeader embedded title="PLAYER PROFILES" onBack={() => navigateBack(router, from, '/(player)/profile')} />
      <FormHeading eyebrow="Guardian ready" title="Player profiles">
        Create your own player profile or add a child profile, then choose who the plan is for at checkout.
      </FormHeading>
      <PlayerProfiles key={login} session={session} from={from} />
      <Card tone="soft">
        <HeadingText look="sectionTitle">Guardian enrollment</HeadingText>
        <BodyText>
          Guardian accounts can enroll linked children directly. Coaches only manage batches, rosters, and attendance.
        </BodyText>
      </Card>
    </AppScreen>
  );
}
