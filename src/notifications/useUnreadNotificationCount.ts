import { useIsFocused } from 'expo-router';
import { notificationApi } from '@/core/api/notificationApi';
import { useLoad } from '@/core/data/useLoad';

const countUnread = async (accessToken: string) =>
  (await notificationApi.list(accessToken, { page_size: 1 })).unread_count;

/** For the bells. It is asked for at each return to the screen; 0 where it isn't known. */
export function useUnreadNotificationCount(accessToken?: string) {
  const unread = useLoad(countUnread, accessToken && [accessToken], { when: useIsFocused() });
  return unread.error === undefined ? (unread.data ?? 0) : 0;
}
