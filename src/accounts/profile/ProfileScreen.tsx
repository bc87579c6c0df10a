/*
 * Shows the active player of a login, lets the user switch to another, and leads on to the
 * account, help and legal screens. Two loads feed it: the list of players and the account of the
 * login. newestOf merges both with the session, and activePlayerOf then picks the player whose
 * name, photo and handover offer are shown. Choosing a row goes to setActivePlayer in the session,
 * and the screen follows from there. While no player is settled, name and photo come from the
 * session.
 */
import { StyleSheet, View } from 'react-native';

import { LogOutButton } from '@/accounts/shared/LogOutButton';
import { PhotoField } from '@/accounts/shared/PhotoField';
import { authApi } from '@/core/api/authApi';
import { useLoad } from '@/core/data/useLoad';
import { usePlayerPhoto } from '@/core/device/usePlayerPhoto';
import { activePlayerOf } from '@/core/domain/activePlayer';
import { useIsWanted } from '@/core/navigation/useIsWanted';
import { useAuth } from '@/core/session/AuthProvider';
import { NotificationButton } from '@/notifications/shared/NotificationButton';
import { getInitials } from '@/ui/card/initials';
import { type MenuEntry } from '@/ui/card/MenuPanel';
import { MenuSection } from '@/ui/card/MenuSection';
import { ProfileAvatar } from '@/ui/card/ProfileAvatar';
import { FailureCard } from '@/ui/loading/FailureCard';
import { StateCard } from '@/ui/loading/StateCard';
import { useTopAlert } from '@/ui/overlay/useTopAlert';
import { AppScreen } from '@/ui/screen/AppScreen';
import { HeadingText } from '@/ui/text/HeadingText';
import { Text } from '@/ui/text/Text';
import { radius, spacing } from '@/ui/theme/theme';

import { handoverOf } from './handover';
import { HandoverCard } from './HandoverCard';
import { newestOf } from './players';
import { PlayersPanel } from './PlayersPanel';
import { usePlayerPhotoChange } from './usePlayerPhotoChange';

/**
 * Passed along with the routes, so that the screens opened from here can lead back to this one.
 */
const from = '/(player)/profile';

const menu: MenuEntry[] = [
  {
    icon: 'card-account-details-outline',
    title: 'Player Details',
    subtitle: 'Personal information and profile photo',
    href: { pathname: '/edit-profile', params: { from } },
  },
  {
    icon: 'shield-account-outline',
    title: 'Account',
    subtitle: 'Contact details, password, and security',
    href: { pathname: '/account-settings', params: { from } },
  },
  {
    icon: 'lifebuoy',
    title: 'Help & Support',
    subtitle: 'Contact the Kevrando support team',
    href: { pathname: '/help-support', params: { from } },
  },
  {
    icon: 'file-document-outline',
    title: 'Legal',
    subtitle: 'Terms & Conditions and Privacy Notice',
    href: '/player-legal',
  },
];

/** The players of the login, and the one for whom it acts in the whole app. */
export function ProfileScreen() {
  const { session, refreshPlayerAccess, setActivePlayer } = useAuth();
  // Without a session the token is an empty string, so both loads below get that empty string in
  // place of a key list.
  const { accessToken = '', playerId } = session ?? {};
  const when = useIsWanted();
  // The token serves only as the key of this load; refreshPlayerAccess is called without it.
  const listed = useLoad((_token: string) => refreshPlayerAccess(), accessToken && [accessToken], {
    failure: 'Unable to load player profiles.',
    when,
  });
  // This load has no failure text of its own, and its error is not read here; the screen can do
  // without the account.
  const { data: account, put, reload: reloadAccount } = useLoad(authApi.me, accessToken && [accessToken], { when });
  const { isLoading, error } = listed;

  // The list is corrected before anything reads it, so the panel, the hero and the handover card
  // work from the same names and photos.
  const players = (listed.data ?? []).map((player) => newestOf(player, session, account));
  // A player who has just been added is active before the list knows of them.
  const isKnown = !isLoading || (listed.data && (!playerId || players.some(({ id }) => id === playerId)));
  // If the session says 'b' while the list still holds only 'a', player stays undefined until
  // loading ends, so 'a' is not shown as active in between. After that activePlayerOf decides.
  const player = isKnown ? activePlayerOf(players, playerId) : undefined;
  // The sources are tried in order, and only null or undefined moves on to the next; an empty name
  // would be kept.
  const name = player?.full_name ?? session?.playerName ?? account?.full_name ?? 'Kevrando member';
  // A settled player without a photo keeps null here. Falling back to the session's photo with ??
  // could show an outdated picture after a removal.
  const profileImageUrl = player ? player.profile_image_url : session?.playerProfileImageUrl;
  const avatar = { name, profileImageUrl, playerId: player?.id ?? playerId };
  const devicePhoto = usePlayerPhoto(avatar.playerId);
  // Undefined both while no player is settled and when handoverOf has nothing to offer; the whole
  // section is then left out.
  const handover = player && handoverOf(player);

  const alert = useTopAlert();
  // A photo change may return a changed account, which put takes, so that newestOf sees the
  // login's new photo without a reload.
  const photo = usePlayerPhotoChange(player, alert, put);
  // Both are reloaded because newestOf draws on both. The promise settles as failed as soon as one
  // of them rejects.
  const reload = () => Promise.all([listed.reload(), reloadAccount()]);

  return (
    <>
      <AppScreen onRefresh={reload} refreshing={isLoading} contentStyle={styles.content}>
        <View style={styles.top}>
          <ProfileAvatar {...avatar} size={44} containerStyle={styles.avatar} />
          <HeadingText style={styles.title}>PROFILE</HeadingText>
          <NotificationButton from={from} />
        </View>
        <View style={styles.hero}>
          <PhotoField
            key={player?.id}
            aria-label="Edit profile picture"
            badge="pencil"
            photos={[profileImageUrl, devicePhoto]}
            profileName={name}
            disabled={!player}
            isWorking={photo.isBusy}
            pick={photo.pick}
            onPick={photo.replace}
            onDelete={photo.remove}
          >
            <Text look="hero">{getInitials(name)}</Text>
          </PhotoField>
          <HeadingText numberOfLines={2} style={styles.centred}>
            {name}
          </HeadingText>
        </View>

        <MenuSection title="YOUR PROFILES">
          {!isKnown && players.length === 0 && (
            <StateCard title="Loading profiles" body="Fetching linked players and children." />
          )}
          {error !== undefined && (
            <FailureCard title="Could not load profiles" reason={error} retryLabel="Retry" onRetry={reload} />
          )}
          {isKnown && error === undefined && players.length === 0 && (
            <StateCard
              icon="account-plus-outline"
              title="No player profiles"
              body="Create your own profile or add a child profile before enrollment."
              actionLabel="Add player"
              actionIcon="plus"
              actionHref="/add-player"
            />
          )}
          {players.length > 0 && (
            <PlayersPanel
              players={players}
              activeId={player?.id}
              onChoose={(chosen) => void setActivePlayer(chosen, accessToken)}
            />
          )}
        </MenuSection>
        {handover && (
          <MenuSection title="ACCOUNT HANDOVER">
            <HandoverCard {...handover} />
          </MenuSection>
        )}
        <MenuSection title="PROFILE AND ACCOUNT" entries={menu} />
        <LogOutButton closes="player account">Logout</LogOutButton>
      </AppScreen>

      {alert.element}
    </>
  );
}

/**
 * The negative top margin takes back part of the space above the row.
 */
const styles = StyleSheet.create({
  content: { gap: spacing.xl },
  // Where the headers of other screens stand.
  top: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 64, marginTop: -spacing.lg },
  avatar: { borderRadius: radius.md },
  title: { flex: 1 },
  hero: { alignItems: 'center', gap: spacing.md },
  centred: { textAlign: 'center' },
});
