import { type announcementApi as client } from '@/core/api/announcementApi';
import { announcementsFor } from '@backend/domain/announcements';
import { type Answers, signedIn } from '@backend/http/operation';
import { pageFields, pageOf } from '@backend/page';
import { Refusal } from '@backend/refusal';

import { filter, flag } from './fields';

export const announcementApi = {
  listMinePage: signedIn(
    'GET /announcements/me',
    { query: { home_relevant: flag, q: filter, ...pageFields } },
    ({ state, login, query: { home_relevant: isForHome, q, ...page } }) =>
      pageOf(announcementsFor(state, login, { isForHome, q }), page),
  ),
  getMine: signedIn('GET /announcements/me/:announcementId', {}, ({ state, login, params }) => {
    const announcement = announcementsFor(state, login).find(({ id }) => id === params.announcementId);
    if (!announcement) throw new Refusal(404, 'This announcement is no longer available.');
    return announcement;
  }),
} satisfies Answers<typeof client>;
