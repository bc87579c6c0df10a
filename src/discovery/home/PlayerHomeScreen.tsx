import { useIsFocused, useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { authApi } from '@/core/api/authApi';
import { type SportId } from '@/core/api/records/academy';
import { resolveMediaUrl } from '@/core/config';
import { useLoad } from '@/core/data/useLoad';
import { openLocationSettings } from '@/core/device/locationAccess';
import { readPlayerProfilePhoto } from '@/core/device/playerPhotos';
import { sports } from '@/core/domain/sports';
import { openRoute } from '@/core/navigation/routeHelpers';
import { useIsWanted } from '@/core/navigation/useIsWanted';
import { useAuth } from '@/core/session/AuthProvider';
import { NotificationButton } from '@/notifications/shared/NotificationButton';
import { useHomeNotificationPermission } from '@/notifications/shared/useHomeNotificationPermission';
import { toApiSportType } from '@/tournaments/shared/tournamentTexts';
import { IconButton } from '@/ui/button/IconButton';
import { TopLocationBar } from '@/ui/card/TopLocationBar';
import { PieceBoundary } from '@/ui/loading/PieceBoundary';
import { AppScreen } from '@/ui/screen/AppScreen';
import { spacing } from '@/ui/theme/theme';

import { EmailVerificationBanner } from './EmailVerificationBanner';
import { FeaturedTournaments } from './FeaturedTournaments';
import { HomeAnnouncementsSection } from './HomeAnnouncementsSection';
import { HomeBannerCarousel } from './HomeBannerCarousel';
import { HomeSectionHeader } from './HomeSectionHeader';
import { LocationNotice } from './LocationNotice';
import { RecommendedAcademies } from './RecommendedAcademies';
import { SportChips } from './SportChips';
import { useHomeFeed } from './useHomeFeed';
import { usePlayerLocation } from './usePlayerLocation';

const from = '/(player)/home';

export function PlayerHomeScreen() {
  const router = useRouter();
  const { session } = useAuth();
  const [sport, setSport] = useState<SportId>();
  const sportName = sports.find(({ id }) => id === sport)?.name;
  const location = usePlayerLocation();
  const { isLocating, notice, place, coordinates } = location;
  const feed = useHomeFeed(sport, location);
  const isFocused = useIsFocused();
  const isWanted = useIsWanted();
  const account = useLoad(authApi.me, session && [session.accessToken], { when: isWanted });
  const devicePhoto = useLoad(readDevicePhoto, session?.playerId && [session.playerId], { when: isWanted });
  useHomeNotificationPermission(isFocused && location.isAccessKnown);

  const mendLocation = () =>
    notice === 'permission-settings'
      ? void openLocationSettings(notice).catch(() => undefined)
      : void location.locate(true);
  const pressPlace = () => {
    if (isLocating) return;
    if (notice) mendLocation();
    else void location.locate(false);
  };

  return (
    <AppScreen onRefresh={feed.reload} refreshing={feed.isLoading} contentStyle={styles.content}>
      <TopLocationBar
        eyebrow=""
        location="Find your next game"
        locationDetail={
          isLocating ? 'Finding your location...' : place || (coordinates ? 'Near you' : 'Set your location')
        }
        onLocationDetailPress={pressPlace}
        avatarUri={resolveMediaUrl(session?.playerProfileImageUrl) ?? devicePhoto.data ?? undefined}
        rightSlot={
          <>
            <IconButton
              framed
              icon="magnify"
              size={22}
              label="Search academies"
              href={{ pathname: '/search', params: { from } }}
            />
            <NotificationButton from={from} />
          </>
        }
      />
      {account.error === undefined && account.data?.email_verified === false && (
        <EmailVerificationBanner
          onPress={() => openRoute(router, { pathname: '/account-settings', params: { from, verify: 'email' } })}
        />
      )}
      {feed.banners && feed.banners.items.length > 0 && (
        <PieceBoundary piece="section">
          <HomeBannerCarousel key={feed.banners.loadedAt} banners={feed.banners.items} />
        </PieceBoundary>
      )}

      <View style={styles.section}>
        <HomeSectionHeader title="Choose Your Sport" />
        <SportChips selected={sport} onSelect={setSport} />
      </View>

      <PieceBoundary piece="section">
        <RecommendedAcademies sportName={sportName} {...feed.academies} position={coordinates} onRetry={feed.reload}>
          {notice && <LocationNotice kind={notice} isBusy={isLocating} onPress={mendLocation} />}
        </RecommendedAcademies>
      </PieceBoundary>
      <PieceBoundary piece="section">
        <FeaturedTournaments
          sportName={sportName}
          {...feed.tournaments}
          viewAllHref={{ pathname: '/(player)/events', params: { from, sport: sport && toApiSportType(sport) } }}
          onRetry={feed.reload}
        />
      </PieceBoundary>
      <PieceBoundary piece="section">
        <HomeAnnouncementsSection {...feed.announcements} academyName={feed.academyName} onRetry={feed.reload} />
      </PieceBoundary>
    </AppScreen>
  );
}

const readDevicePhoto = async (playerId: string) => (await readPlayerProfilePhoto(playerId)) ?? null;

const styles = StyleSheet.create({
  content: { gap: spacing.xl },
  section: { gap: spacing.md },
});
