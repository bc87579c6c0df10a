/*
 * Lists the requests expected from announcementApi and platformAnnouncementApi. The rows for a
 * user or an academy pass the access token, while those for published platform announcements pass
 * none and so expect none to be sent.
 */
import { announcementApi } from '@/core/api/announcementApi';
import { platformAnnouncementApi } from '@/core/api/platformAnnouncementApi';

import { accessToken, sends } from './expectedRequest';

/**
 * Without as const TypeScript would widen values such as 'schedule' to string. The expiry is the
 * last millisecond of 20 May in India: 18:29:59.999 UTC plus 5:30 is 23:59:59.999.
 */
const announcement = {
  title: 'Pitch closed',
  body: 'Training moves indoors.',
  category: 'schedule',
  priority: 'important',
  audience_type: 'all_players',
  expires_at: '2026-05-20T18:29:59.999Z',
  status: 'published',
} as const;

/**
 * home_relevant is sent only when true; with false the expected URL equals the one without a
 * filter. A given page_size replaces the default of 20, and page stays 1.
 */
export const announcementRequests = [
  sends(announcementApi.listMinePage, [accessToken], 'GET /announcements/me?page=1&page_size=20'),
  sends(
    announcementApi.listMinePage,
    [accessToken, { q: 'pitch 2', page: 3 }],
    'GET /announcements/me?q=pitch+2&page=3&page_size=20',
  ),
  sends(
    announcementApi.listMine,
    [accessToken, { home_relevant: true, page_size: 3 }],
    'GET /announcements/me?page=1&page_size=3&home_relevant=true',
  ),
  sends(announcementApi.listMine, [accessToken, { home_relevant: false }], 'GET /announcements/me?page=1&page_size=20'),
  sends(announcementApi.getMine, ['n/1', accessToken], 'GET /announcements/me/n%2F1'),
  sends(
    announcementApi.listForAcademyPage,
    ['a/1', accessToken, { q: 'pitch' }],
    'GET /academies/a%2F1/announcements?q=pitch&page=1&page_size=20',
  ),
  sends(announcementApi.getForAcademy, ['a/1', 'n/1', accessToken], 'GET /academies/a%2F1/announcements/n%2F1'),
  sends(
    announcementApi.create,
    ['a/1', announcement, accessToken],
    'POST /academies/a%2F1/announcements',
    announcement,
  ),
  sends(
    announcementApi.update,
    ['a/1', 'n/1', announcement, accessToken],
    'PATCH /academies/a%2F1/announcements/n%2F1',
    announcement,
  ),

  sends(platformAnnouncementApi.listPublished, [], 'GET /platform-announcements?page_size=20'),
  sends(
    platformAnnouncementApi.listPublished,
    [{ placement: 'home_carousel', audience: 'players', page_size: 10 }],
    'GET /platform-announcements?placement=home_carousel&audience=players&page_size=10',
  ),
];
