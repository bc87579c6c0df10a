import { announcementsFor } from '@backend/domain/announcements';
import { anyone, signedIn } from '@backend/http/operation';
import { pageFields, pageOf } from '@backend/page';
import { Refusal } from '@backend/refusal';

import { filter, flag } from './fields';

export const announcementApi = [
  signedIn('GET /announcements/me', { query: { home_relevant: flag, ...pageFields } }, ({ state, login, query }) =>
    pageOf(announcementsFor(state, login, { isForHome: query.home_relevant }), query),
  ),
  signedIn('GET /announcements/me/:announcementId', {}, ({ state, login, params }) => {
    const announcement = announcementsFor(state, login).find(({ id }) => id === params.announcementId);
    if (!announcement) throw new Refusal(404, 'This announcement is no longer available.');
    return announcement;
  }),
  anyone(
    'GET /platform-announcements',
    { query: { placement: filter, audience: filter, page_size: pageFields.page_size } },
    ({ state, query: { placement, audience, page_size } }) =>
      state.banners
        .filter((banner) => !placement || banner.placement === placement)
        .filter((banner) => !audience || banner.audience === audience)
        .slice(0, page_size)
        .map(({ id, title, body, image_url, action_url }) => ({ id, title, body, image_url, action_url })),
  ),
];
