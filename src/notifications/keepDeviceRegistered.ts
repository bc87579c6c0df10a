/*
 * Registers this device's push token with the backend and withdraws it when permission or login is
 * gone. A run starts at once and again on a new token, a return to the foreground or an answer to
 * the permission question. The stored token outlives the app and tells which registration to
 * withdraw, while the one in memory spares repeated requests.
 */
import { notificationApi } from '@/core/api/notificationApi';
import { APP_VARIANT } from '@/core/config';
import { clearStoredPushToken, readStoredPushToken, writeStoredPushToken } from '@/core/device/pushToken';
import { appSession } from '@/core/session/appSession';
import { onForeground } from '@/platform/appState';
import { pushProjectId } from '@/platform/buildFacts';
import { isPhysicalDevice } from '@/platform/device';
import { type PushService } from '@/platform/push';

import { ensureNotificationAccess, notificationAnswer } from './notificationAccess';
import { stopAt, withPushService } from './withPushService';

const ignore = () => undefined;

/** The access token and the push token with which this device was registered in this run of the app. */
let registered = '';

/** Keeps the backend told where to send notifications, for as long as the user allows them. */
export const keepDeviceRegistered = (accessToken: string) =>
  withPushService(async (push, end) => {
    let running: Promise<void> | undefined;
    const synchronize = () => {
      // Triggers during a run start no second one. A failed run is swallowed and frees the slot,
      // so the next trigger tries again.
      running ??= synchronizeDevice(push, accessToken, end)
        .catch(ignore)
        .finally(() => {
          running = undefined;
        });
    };
    stopAt(end, push.onTokenChange(synchronize));
    stopAt(end, onForeground(synchronize));
    stopAt(end, notificationAnswer.subscribe(synchronize));
    synchronize();
  });

async function synchronizeDevice(push: PushService, accessToken: string, end: AbortSignal) {
  if (!pushProjectId || !isPhysicalDevice()) return;
  // Taken before the first wait, to be compared with the login after registering.
  const { login } = appSession.getState();
  const unregister = (token: string) => notificationApi.unregisterDevice(token, accessToken).catch(ignore);

  if ((await ensureNotificationAccess(push)) !== 'ready') {
    const stored = await readStoredPushToken();
    if (stored?.token) {
      await unregister(stored.token);
      await clearStoredPushToken();
    }
    // Forgotten so that permission granted later registers the same token again.
    registered = '';
    return;
  }

  const token = await push.deviceToken(pushProjectId);
  const registration = `${accessToken}:${APP_VARIANT}:android:${token}`;
  if (registration === registered || end.aborted) return;
  const stored = await readStoredPushToken();
  if (stored?.token && stored.token !== token) await unregister(stored.token);
  if (end.aborted) return;
  await notificationApi.registerDevice(
    { expo_push_token: token, platform: 'android', app_variant: APP_VARIANT },
    accessToken,
  );
  // Its user may have signed out while it was on its way.
  const { session, login: newest } = appSession.getState();
  // This stands before the check of `end`, because signing out may also end this work, and the
  // token must be withdrawn even then.
  if (!session || newest !== login) await unregister(token);
  if (end.aborted) return;
  await writeStoredPushToken({ token, platform: 'android', appVariant: APP_VARIANT });
  registered = registration;
}
