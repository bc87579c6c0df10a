import { apiRequest } from './client';
import { path, query } from './path';
import { type DeviceRegistration, type Notification, type NotificationPage } from './records/notification';

type InboxOptions = {
  unread_only?: boolean;
  page_size?: number;
  /** The `next_cursor` of the page before. */
  cursor?: string;
};

export const notificationApi = {
  list: (accessToken: string, { unread_only = false, page_size = 50, cursor }: InboxOptions = {}) =>
    apiRequest<NotificationPage>(`/notifications/me${query({ unread_only: String(unread_only), page_size, cursor })}`, {
      accessToken,
    }),
  markRead: (notificationId: string, accessToken: string) =>
    apiRequest<Notification>(path`/notifications/${notificationId}/read`, { method: 'POST', accessToken }),
  markAllRead: (accessToken: string) => apiRequest('/notifications/read-all', { method: 'POST', accessToken }),
  registerDevice: (registration: DeviceRegistration, accessToken: string) =>
    apiRequest('/notifications/devices', { method: 'POST', body: registration, accessToken }),
  unregisterDevice: (pushToken: string, accessToken: string) =>
    apiRequest(path`/notifications/devices?expo_push_token=${pushToken}`, { method: 'DELETE', accessToken }),
};
