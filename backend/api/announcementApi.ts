/*
 * Answers the requests about announcements, for those who read them and for those who write them.
 * Readers only have to be signed in, and the domain gets their login to find what is theirs; the
 * academy's own list takes staff, and writing takes an academy_admin. Lists are cut into pages
 * here, after the domain has returned what was found.
 */
import { z } from 'zod';

import { type announcementApi as client } from '@/core/api/announcementApi';
import {
  announcementFor,
  announcementsFor,
  announcementsOf,
  createAnnouncement,
  updateAnnouncement,
} from '@backend/domain/announcements';
import { type Answers, signedIn, staffWith } from '@backend/http/operation';
import { pageFields, pageOf } from '@backend/page';

import { filledText, filter, flag } from './fields';

const manager = staffWith('academy_admin');

/**
 * Shared by both kinds of body below. The limits of 200 and 2000 characters are inclusive, and
 * category may be null but has to be sent.
 */
const content = {
  title: filledText('Add an announcement title.').max(200, 'Use at most 200 characters for the title.'),
  body: filledText('Add an announcement message.').max(2000, 'Use at most 2000 characters for the message.'),
  // Older ones have none.
  category: z.enum(['', 'general', 'holiday', 'schedule', 'event', 'maintenance', 'billing', 'emergency']).nullable(),
  priority: z.enum(['normal', 'important', 'urgent']),
  expires_at: z.iso.datetime(),
  status: z.enum(['draft', 'published']),
};

/**
 * audience_type decides which shape applies. A batch_id is required for batch_players and refused
 * elsewhere, as the shapes are strict: 'staff' with a batch_id does not pass.
 */
const body = z.discriminatedUnion('audience_type', [
  z.strictObject({ audience_type: z.literal('batch_players'), batch_id: z.string(), ...content }),
  z.strictObject({ audience_type: z.enum(['all_players', 'staff', 'branch_players']), ...content }),
]);

/**
 * Creating and updating take the same body, so an update sends the whole announcement and not just
 * what changed. getMine and getForAcademy share one lookup; the second also passes the academy
 * from the path.
 */
export const announcementApi = {
  listMinePage: signedIn(
    'GET /announcements/me',
    { query: { home_relevant: flag, q: filter, ...pageFields } },
    ({ state, login, query: { home_relevant: isForHome, q, ...page } }) =>
      pageOf(announcementsFor(state, login, { isForHome, q }), page),
  ),
  getMine: signedIn('GET /announcements/me/:announcementId', {}, ({ state, login, params }) =>
    announcementFor(state, login, params.announcementId),
  ),
  listForAcademyPage: staffWith()(
    'GET /academies/:academyId/announcements',
    { query: { q: filter, ...pageFields } },
    ({ state, academy, query: { q, ...page } }) => pageOf(announcementsOf(state, academy.id, { q }), page),
  ),
  getForAcademy: signedIn('GET /academies/:academyId/announcements/:announcementId', {}, ({ state, login, params }) =>
    announcementFor(state, login, params.announcementId, params.academyId),
  ),
  create: manager('POST /academies/:academyId/announcements', { body }, ({ state, academy, body: draft }) =>
    createAnnouncement(state, academy.id, draft),
  ),
  update: manager(
    'PATCH /academies/:academyId/announcements/:announcementId',
    { body },
    ({ state, params, body: draft }) => updateAnnouncement(state, params.announcementId, draft),
  ),
} satisfies Answers<typeof client>;
