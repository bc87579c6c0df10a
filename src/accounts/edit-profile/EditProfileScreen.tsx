import { useRouter } from 'expo-router';

import { playerApi } from '@/core/api/playerApi';
import { useLoad } from '@/core/data/useLoad';
import { activePlayerOf } from '@/core/domain/activePlayer';
import { navigateBack } from '@/core/navigation/routeHelpers';
import { useAuth } from '@/core/session/AuthProvider';
import { LoadCard } from '@/ui/loading/LoadCard';
import { SignInCard } from '@/ui/loading/SignInCard';
import { StateCard } from '@/ui/loading/StateCard';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { ProfileEditor } from './ProfileEditor';

/** A list from before another player became the active one may not hold that player yet. */
const loadProfiles = (_activeId: string, accessToken: string) => playerApi.listMine(accessToken);

/** Of the active player. */
export function EditProfileScreen() {
  const router = useRouter();
  const { session } = useAuth();
  const profiles = useLoad(loadProfiles, session && [session.playerId ?? '', session.accessToken], {
    failure: 'Unable to load profile.',
  });
  const player = profiles.data && activePlayerOf(profiles.data, session?.playerId);

  const leave = () => navigateBack(router, undefined, '/(player)/profile');
  const header = <ScreenHeader title="EDIT PROFILE" onBack={leave} />;

  if (session && player) {
    return (
      <ProfileEditor
        key={player.id}
        header={header}
        player={player}
        accessToken={session.accessToken}
        profiles={profiles}
        leave={leave}
      />
    );
  }
  return (
    <AppScreen header={header} onRefresh={session && profiles.reload} refreshing={profiles.isLoading}>
      {!session && <SignInCard>Sign in to edit your player profile.</SignInCard>}
      {session && !profiles.data && (
        <LoadCard load={profiles} loading="Loading form" failure="Could not load profile" />
      )}
      {session && profiles.data && (
        <StateCard
          icon="account-question-outline"
          title="No profile found"
          body="Create a player profile before editing your details."
          actionLabel="Back to profile"
          actionIcon="arrow-left"
          onAction={leave}
        />
      )}
    </AppScreen>
  );
}
