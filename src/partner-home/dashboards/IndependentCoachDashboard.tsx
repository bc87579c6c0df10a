import { StyleSheet, View } from 'react-native';

import { type Account } from '@/core/api/records/account';
import { formatPhone } from '@/core/domain/contacts';
import { NoteCard } from '@/partner-home/shared/NoteCard';
import { PartnerNotificationButton } from '@/partner-home/shared/PartnerNotificationButton';
import { IconButton } from '@/ui/button/IconButton';
import { MenuSection } from '@/ui/card/MenuSection';
import { ProfileAvatar } from '@/ui/card/ProfileAvatar';
import { FailureCard } from '@/ui/loading/FailureCard';
import { StateCard } from '@/ui/loading/StateCard';
import { HeadingText } from '@/ui/text/HeadingText';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { CoachCompletionCard } from './CoachCompletionCard';

type IndependentCoachDashboardProps = {
  account?: Account;
  errorMessage?: string;
  isLoading: boolean;
  onRetry: () => void;
};

/** For a coach without an academy: the way to a full profile, and into an academy. */
export function IndependentCoachDashboard({
  account,
  errorMessage,
  isLoading,
  onRetry,
}: IndependentCoachDashboardProps) {
  const name = account?.full_name || 'Coach profile';
  return (
    <View style={styles.dashboard}>
      <View style={styles.header}>
        <IconButton label="Open profile" href="/(coach)/profile" style={styles.avatarButton}>
          <ProfileAvatar
            name={name}
            nameless="KV"
            profileImageUrl={account?.profile_image_url}
            size={52}
            containerStyle={styles.avatar}
          />
        </IconButton>
        <View style={styles.texts}>
          <Text look="label">Independent coach</Text>
          <HeadingText numberOfLines={1}>{name}</HeadingText>
          <Text look="caption" numberOfLines={1} adjustsFontSizeToFit={false}>
            {account?.email || formatPhone(account?.phone) || 'Contact not added'}
          </Text>
        </View>
        <PartnerNotificationButton />
      </View>
      {errorMessage !== undefined && (
        <FailureCard title="Could not load coach profile" reason={errorMessage} retryLabel="Retry" onRetry={onRetry} />
      )}
      {isLoading && !account && <StateCard title="Loading profile" />}
      {account && <CoachCompletionCard account={account} />}
      <MenuSection
        title="Quick actions"
        entries={[
          {
            icon: 'account-outline',
            title: 'Coach profile',
            subtitle: 'Update sports, experience, credentials, and bio',
            href: '/(coach)/coach-profile',
            actionIcon: 'arrow-right',
          },
          {
            icon: 'eye-outline',
            title: 'Public preview',
            subtitle: 'See the profile academies and players can view',
            href: account && { pathname: '/partner-public-staff-profile', params: { from: '/(coach)/home' } },
            actionIcon: 'arrow-right',
          },
          {
            icon: 'account-multiple-plus-outline',
            title: 'Join an academy',
            subtitle: 'Review and accept an academy invite token',
            href: '/staff-activate',
            actionIcon: 'arrow-right',
          },
        ]}
      />
      <NoteCard icon="briefcase-clock-outline" title="Freelance tools are coming later">
        Bookings, availability, rates, and independent payouts will build on this profile in a future version.
      </NoteCard>
    </View>
  );
}

const styles = StyleSheet.create({
  dashboard: { gap: spacing.xl },
  header: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  avatarButton: { width: 52, height: 52 },
  avatar: { borderWidth: 2, borderColor: colors.lime },
  texts: { flex: 1, gap: 2, minWidth: 0 },
});
