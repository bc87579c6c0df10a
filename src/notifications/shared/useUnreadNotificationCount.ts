import { notificationApi } from '@/core/api/notificationApi';
import { useLoad } from '@/core/data/useLoad';
import { useIsWanted } from '@/core/navigation/useIsWanted';

const countUnread = (accessToken: string) =>
  notificationApi.list(accessToken, { page_size: 1 }).then(
    ({ unread_count }) => unread_count,
    () => 0,
  );

/** For the bells. It is asked for at each return to the screen; 0 where it isn't known. */
export function useUnreadNotificationCount(accessToken?: string) {
  return useLoad(countUnread, accessToken && [accessToken], { when: useIsWanted() }).data ?? 0;
}
