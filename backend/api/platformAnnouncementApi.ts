/*
 * Lists the platform's banners for anyone, narrowed by placement and audience.
 */
import { type platformAnnouncementApi as client } from '@/core/api/platformAnnouncementApi';
import { type Answers, anyone } from '@backend/http/operation';
import { pageFields } from '@backend/page';

import { filter } from './fields';

/**
 * A filter that is missing or empty lets every banner through. The cut to page_size comes after
 * both filters, so it counts matching banners only. The last step copies five fields, which keeps
 * placement and audience out of the answer.
 */
export const platformAnnouncementApi = {
  listPublished: anyone(
    'GET /platform-announcements',
    { query: { placement: filter, audience: filter, page_size: pageFields.page_size } },
    ({ state, query: { placement, audience, page_size } }) =>
      state.banners
        .filter((banner) => !placement || banner.placement === placement)
        .filter((banner) => !audience || banner.audience === audience)
        .slice(0, page_size)
        .map(({ id, title, body, image_url, action_url }) => ({ id, title, body, image_url, action_url })),
  ),
} satisfies Answers<typeof client>;
