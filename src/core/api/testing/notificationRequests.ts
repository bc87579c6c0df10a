/*
 * Lists the requests expected from notificationApi for reading notifications, marking them as read
 * and registering devices.
 */
import { notificationApi } from '@/core/api/notificationApi';
import { type DeviceRegistration } from '@/core/api/records/notification';

import { accessToken, sends } from './expectedRequest';

/**
 * The brackets show up missing encoding: unregistering puts the token in the query as
 * token%5B1%5D, while registering sends it unchanged in the body.
 */
const device: DeviceRegistration = { expo_push_token: 'token[1]', platform: 'android', app_variant: 'player' };

/**
 * unread_only goes out even when false, whereas a cursor appears only when given.
 */
export const notificationRequests = [
  sends(notificationApi.list, [accessToken], 'GET /notifications/me?unread_only=false&page_size=50'),
  sends(
    notificationApi.list,
    [accessToken, { unread_only: true, page_size: 20, cursor: 'a=b' }],
    'GET /notifications/me?unread_only=true&page_size=20&cursor=a%3Db',
  ),
  sends(notificationApi.markRead, ['n/1', accessToken], 'POST /notifications/n%2F1/read'),
  sends(notificationApi.markAllRead, [accessToken], 'POST /notifications/read-all'),
  sends(notificationApi.registerDevice, [device, accessToken], 'POST /notifications/devices', device),
  sends(
    notificationApi.unregisterDevice,
    ['token[1]', accessToken],
    'DELETE /notifications/devices?expo_push_token=token%5B1%5D',
  ),
];
