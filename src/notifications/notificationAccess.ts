import { accessOf, type DeviceAccessStatus, ensurePermission } from '@/core/device/deviceAccess';
import { createStore } from '@/core/store';
import { type PushService } from '@/platform/push';
import { colors } from '@/ui/theme/theme';

/** The app has one channel for all of its notifications. `app.config.ts` names it too, for pushes that name none. */
export const CHANNEL_ID = 'kevrando-alerts';
const channel = { name: 'Kevrando alerts', vibrationPattern: [0, 250, 180, 250], lightColor: colors.lime };

/** What the user has answered last when the phone asked. */
export const notificationAnswer = createStore<{ access?: DeviceAccessStatus }>({});

/** Whether the app may post notifications. */
export async function ensureNotificationAccess(
  push: PushService,
  { requestPermission = false } = {},
): Promise<DeviceAccessStatus> {
  await push.setChannel(CHANNEL_ID, channel);
  const permission = await ensurePermission('notifications', {
    read: push.permission,
    request: push.requestPermission,
    mayAsk: requestPermission,
  });
  const access = accessOf(permission);
  if (requestPermission) notificationAnswer.change({ access });
  return access;
}
