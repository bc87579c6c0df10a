import { academyApi } from '@/core/api/academyApi';
import { announcementApi } from '@/core/api/announcementApi';
import { platformAnnouncementApi } from '@/core/api/platformAnnouncementApi';
import { type SportId } from '@/core/api/records/academy';
import { type Announcement } from '@/core/api/records/announcement';
import { tournamentApi } from '@/core/api/tournamentApi';
import { timeSince, todayIso } from '@/core/calendar';
import { useLoad } from '@/core/data/useLoad';
import { useAuth } from '@/core/session/AuthProvider';
import { isTournamentEligibleForHome, toApiSportType } from '@/tournaments/shared/tournamentTexts';

import { type PlayerLocation } from './playerLocation';

/** An old announcement has to be important. */
const isHomeAnnouncementRelevant = ({ priority, published_at }: Announcement) =>
  priority === 'important' || priority === 'urgent' || timeSince(published_at, 'day', new Date()) <= 30;

const loadAcademies = async ({ sport, ...place }: { sport?: SportId; latitude?: number; longitude?: number }) => ({
  sport,
  academies: await academyApi.listHome({ sport_type: sport, ...place }),
});

/** A failure leaves none. */
async function loadBanners() {
  const asked = { placement: 'home_carousel', audience: 'players', page_size: 10 };
  const published = await platformAnnouncementApi.listPublished(asked).catch(() => []);
  return { items: published.filter(({ image_url }) => image_url), loadedAt: Date.now() };
}

async function loadTournaments({ sport }: { sport?: SportId }) {
  const tournaments = await tournamentApi.list({
    start_from: todayIso(),
    sport_type: toApiSportType(sport),
    home_eligible: true,
    page_size: 2,
  });
  return tournaments.filter((tournament) => isTournamentEligibleForHome(tournament, new Date()));
}

const loadAnnouncements = async (accessToken: string) =>
  (await announcementApi.listMine(accessToken, { home_relevant: true, page_size: 3 })).filter(
    isHomeAnnouncementRelevant,
  );

/** What the home shows; each part loads and fails on its own. */
export function useHomeFeed(sport: SportId | undefined, { coordinates, isLocating }: PlayerLocation) {
  const { session } = useAuth();
  const academies = useLoad(loadAcademies, [{ sport, ...coordinates }], {
    failure: 'Unable to load academies.',
    when: !isLocating,
  });
  const banners = useLoad(loadBanners, []);
  const tournaments = useLoad(loadTournaments, [{ sport }], { failure: 'Unable to load tournaments.' });
  const announcements = useLoad(loadAnnouncements, session && [session.accessToken], {
    failure: 'Unable to load announcements.',
  });
  // The cards stay while they are asked for again, as at each return to the home; those of another sport don't.
  const cards = academies.data?.sport === sport ? academies.data?.academies : undefined;
  // Apart from what is loaded, which changes more often.
  const reloadAcademies = academies.reload;
  const reloadOthers = [banners.reload, tournaments.reload, announcements.reload];
  return {
    academies: {
      items: cards ?? [],
      isLoading: academies.error === undefined && !cards,
      error: academies.error,
    },
    academyName: (academyId: string) => academies.data?.academies.find(({ id }) => id === academyId)?.name,
    banners: banners.data,
    tournaments: { items: tournaments.data ?? [], isLoading: tournaments.isLoading, error: tournaments.error },
    announcements: {
      items: announcements.data ?? [],
      isLoading: announcements.isLoading,
      hasFailed: announcements.error !== undefined,
    },
    isLoading: academies.isLoading || tournaments.isLoading || announcements.isLoading,
    reload: () =>
      Promise.all([
        // They are asked for anyway as soon as the place is known.
        !isLocating && reloadAcademies(),
        ...reloadOthers.map((reload) => reload()),
      ]),
  };
}
