import { z } from 'zod';

import { registerDevice, unregisterDevice } from '@backend/domain/devices';
import { signedIn } from '@backend/http/operation';

const registration = {
  expo_push_token: z.string().min(1),
  platform: z.literal('android'),
  app_variant: z.enum(['player', 'partner']),
};

export const notificationApi = [
  signedIn('POST /notifications/devices', { body: registration }, ({ state, login, signInId, body }) =>
    registerDevice(state, { login, signInId }, body),
  ),
  signedIn('DELETE /notifications/devices', { query: { expo_push_token: z.string() } }, ({ state, login, query }) =>
    unregisterDevice(state, login, query.expo_push_token),
  ),
];
