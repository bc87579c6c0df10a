import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { LogOutButton } from '@/accounts/shared/LogOutButton';
import { authApi } from '@/core/api/authApi';
import { staffApi } from '@/core/api/staffApi';
import { useLoad } from '@/core/data/useLoad';
import { usePhotoChange } from '@/core/data/usePhotoChange';
import { imageUpload } from '@/core/device/pickedImage';
import { useIsWanted } from '@/core/navigation/useIsWanted';
import { useAuth } from '@/core/session/AuthProvider';
import { type AuthSession } from '@/core/session/authSession';
import { NoteCard } from '@/partner-home/shared/NoteCard';
import { PartnerNotificationButton } from '@/partner-home/shared/PartnerNotificationButton';
import { MenuSection } from '@/ui/card/MenuSection';
import { ProfileAvatar } from '@/ui/card/ProfileAvatar';
import { FailureCard } from '@/ui/loading/FailureCard';
import { SignInCard } from '@/ui/loading/SignInCard';
import { ProfilePhotoActionSheet } from '@/ui/overlay/ProfilePhotoActionSheet';
import { AppScreen } from '@/ui/screen/AppScreen';
import { HeadingText } from '@/ui/text/HeadingText';
import { radius, spacing } from '@/ui/theme/theme';

import { CoachIdentityHero } from './CoachIdentityHero';
import { coachProfileMenu, optionsMenu, workspaceMenu } from './moreMenus';
import { describePartner } from './partner';
import { WorkspacePanel } from './WorkspacePanel';

export function CoachMoreScreen() {
  const { session, login } = useAuth();
  return session ? (
    <More key={login} session={session} />
  ) : (
    <AppScreen>
      <SignInCard title="Account access needed">Log in to view your account.</SignInCard>
    </AppScreen>
  );
}

function More({ session }: { session: AuthSession }) {
  const { accessToken } = session;
  const when = useIsWanted();
  const loadedAccount = useLoad(authApi.me, [accessToken], { failure: 'Unable to load your coach account.', when });
  const academies = useLoad(staffApi.listMyAcademies, [accessToken], {
    failure: 'Unable to load your academy workspaces.',
    when,
  });
  const { data: account } = loadedAccount;
  const { data: workspaces } = academies;
  const isLoading = loadedAccount.isLoading || academies.isLoading;
  const photo = usePhotoChange(
    {
      change: async (image) => loadedAccount.put(await authApi.uploadProfileImage(imageUpload(image), accessToken)),
      failure: 'Unable to upload profile image.',
    },
    {
      change: async () => loadedAccount.put(await authApi.deleteProfileImage(accessToken)),
      failure: 'Unable to delete profile image.',
    },
  );
  const [isSheetOpen, setIsSheetOpen] = useState(false);

  const startAfresh = useEffectEvent(photo.forgetError);
  useEffect(() => {
    if (isLoading) startAfresh();
  }, [isLoading]);
  const error = photo.error ?? loadedAccount.error ?? academies.error;
  const reload = () => Promise.all([loadedAccount.reload(), academies.reload()]);

  const partner = describePartner(session, account, workspaces);
  const { name } = partner;
  const profileImageUrl = account?.profile_image_url;

  return (
    <AppScreen onRefresh={reload} refreshing={isLoading} contentStyle={styles.content}>
      <View style={styles.top}>
        <ProfileAvatar
          nameless="KV"
          name={name}
          profileImageUrl={profileImageUrl}
          size={44}
          containerStyle={styles.avatar}
        />
        <HeadingText style={styles.title}>More</HeadingText>
        <PartnerNotificationButton />
      </View>
      <CoachIdentityHero
        partner={partner}
        photo={profileImageUrl}
        isPhotoBusy={photo.isBusy}
        onEditPhoto={() => setIsSheetOpen(true)}
      />
      {error !== undefined && !isLoading && !photo.isBusy && (
        <FailureCard title="Could not load profile" reason={error} retryLabel="Retry" onRetry={reload} />
      )}
      {partner.hasCoachProfile && <MenuSection title="Coach profile" entries={coachProfileMenu(session, account)} />}
      <MenuSection title="Your academy workspaces" entries={workspaceMenu(partner, workspaces?.length ?? 0, isLoading)}>
        <WorkspacePanel
          partner={partner}
          isLoading={academies.isLoading}
          isUnknown={!workspaces || Boolean(session.academyId)}
        />
      </MenuSection>
      {!partner.isManager &&
        (partner.hasWorkspace ? (
          <NoteCard icon="shield-lock-outline">
            Academy management tools are available to owners and academy-admin coaches.
          </NoteCard>
        ) : (
          <NoteCard icon="briefcase-clock-outline">
            Freelance coach discovery and direct session bookings are planned for a later version. For now, your profile
            is ready for academy linking.
          </NoteCard>
        ))}
      <MenuSection title="More options" entries={optionsMenu(partner)} />
      <LogOutButton closes="account and academy workspaces">LOG OUT</LogOutButton>
      <ProfilePhotoActionSheet
        visible={isSheetOpen}
        photoUri={profileImageUrl}
        profileName={name}
        isWorking={photo.isBusy}
        onClose={() => setIsSheetOpen(false)}
        onTakePhoto={photo.take}
        onChoosePhoto={photo.choose}
        onDeletePhoto={photo.remove}
      />
    </AppScreen>
  );
}

const styles = StyleSheet.create({
  content: { gap: spacing.xl },
  // Where the headers of other screens stand.
  top: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 64, marginTop: -spacing.lg },
  avatar: { borderRadius: radius.md },
  title: { flex: 1 },
});
