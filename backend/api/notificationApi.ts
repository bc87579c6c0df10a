/*
 * Ties the requests about notifications and devices to the domain functions that carry them out.
 * Every entry goes through signedIn, which takes the method and path, the fields to expect and a
 * handler that passes on the state with the login or the sign-in. The handlers decide nothing
 * themselves, and the type at the end holds the names against the app's client.
 */
import { z } from 'zod';

import { type notificationApi as client } from '@/core/api/notificationApi';
import { registerDevice, unregisterDevice } from '@backend/domain/devices';
import { markAllRead, markRead, notificationPage } from '@backend/domain/inbox';
import { type Answers, signedIn } from '@backend/http/operation';
import { pageFields } from '@backend/page';

import { flag } from './fields';

/**
 * The variant is part of a registration because both editions can live on one phone under the same
 * push token.
 */
const registration = {
  expo_push_token: z.string().min(1),
  platform: z.literal('android'),
  app_variant: z.enum(['player', 'partner']),
};

/**
 * Without a cursor the list starts at its first page, and without unread_only the flag is false.
 * Unregistering passes the sign-in and no login, while registering passes both, so a device
 * belongs to the sign-in that registered it.
 */
export const notificationApi = {
  list: signedIn(
    'GET /notifications/me',
    {
      query: {
        unread_only: flag.default(false),
        page_size: pageFields.page_size,
        cursor: z.string().optional(),
      },
    },
    ({ state, login, query }) => notificationPage(state, login, query),
  ),
  markAllRead: signedIn('POST /notifications/read-all', {}, ({ state, login }) => markAllRead(state, login)),
  markRead: signedIn('POST /notifications/:notificationId/read', {}, ({ state, login, params }) =>
    markRead(state, login, params.notificationId),
  ),
  registerDevice: signedIn('POST /notifications/devices', { body: registration }, ({ state, login, signInId, body }) =>
    registerDevice(state, { login, signInId }, body),
  ),
  unregisterDevice: signedIn(
    'DELETE /notifications/devices',
    { query: { expo_push_token: z.string() } },
    ({ state, signInId, query }) => unregisterDevice(state, signInId, query.expo_push_token),
  ),
} satisfies Answers<typeof client>;
