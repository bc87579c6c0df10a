/*
 * Declares the routes for support tickets: list, read, create, reply, reopen and attach an image.
 * All need a signed-in login, which goes to the domain function along with the ids from the path,
 * so that the domain can tell whose ticket it is. The schemas settle the form beforehand, such as
 * lengths, topics and the edition of the app.
 */
import { z } from 'zod';

import { type supportApi as client } from '@/core/api/supportApi';
import { PARTNER_SUPPORT_CATEGORIES, PLAYER_SUPPORT_CATEGORIES } from '@/core/domain/supportTopics';
import {
  attachImage,
  createSupportCase,
  openSupportCase,
  replyToSupport,
  reopenSupportCase,
  supportCasesOf,
} from '@backend/domain/supportCases';
import { type Answers, signedIn } from '@backend/http/operation';

import { imageUpload } from './fields';

/**
 * Trims first, so the limits count what is left: " a " has one character and fails a minimum of
 * two.
 */
const text = (least: number, most: number) =>
  z.string().trim().min(least, `Use at least ${least} characters.`).max(most, `Use at most ${most} characters.`);
/**
 * For replies and reopening. Two characters will do here, while the first message of a ticket
 * needs ten.
 */
const message = { body: text(2, 3000) };

/** Each edition has topics of its own. */
const newCase = <const Edition extends 'player' | 'partner', Topic extends string>(
  edition: Edition,
  topics: readonly { id: Topic }[],
) =>
  z.strictObject({
    app_variant: z.literal(edition),
    category: z.enum(
      topics.map(({ id }) => id),
      'Choose a topic.',
    ),
    subject: text(4, 180),
    message: text(10, 3000),
    academy_id: z.string().optional(),
    player_id: z.string().optional(),
    related_entity_type: z.string().optional(),
    related_entity_id: z.string().optional(),
    client_context: z.strictObject({
      app_version: z.string(),
      platform: z.literal('android'),
      os_version: z.string(),
      app_variant: z.literal(edition),
    }),
  });

/**
 * In `create`, `app_variant` picks the schema, so a topic of the other edition is refused. The
 * same edition must stand in `client_context`, and `strictObject` turns down unknown keys. `get`
 * does more than read: opening a ticket also clears its unread mark.
 */
export const supportApi = {
  listMine: signedIn('GET /support/cases/mine', {}, ({ state, login }) => supportCasesOf(state, login)),
  get: signedIn('GET /support/cases/:caseId', {}, ({ state, login, params }) =>
    openSupportCase(state, login, params.caseId),
  ),
  create: signedIn(
    'POST /support/cases',
    {
      body: z.discriminatedUnion('app_variant', [
        newCase('player', PLAYER_SUPPORT_CATEGORIES),
        newCase('partner', PARTNER_SUPPORT_CATEGORIES),
      ]),
    },
    ({ state, login, body }) => createSupportCase(state, login, body),
  ),
  reply: signedIn('POST /support/cases/:caseId/messages', { body: message }, ({ state, login, params, body }) =>
    replyToSupport(state, login, params.caseId, body.body),
  ),
  reopen: signedIn('POST /support/cases/:caseId/reopen', { body: message }, ({ state, login, params, body }) =>
    reopenSupportCase(state, login, params.caseId, body.body),
  ),
  uploadAttachment: signedIn(
    'POST /support/cases/:caseId/messages/:messageId/attachments',
    { body: imageUpload },
    ({ state, login, params, body }) => attachImage(state, login, params.caseId, params.messageId, body),
  ),
} satisfies Answers<typeof client>;
