import { usePathname } from 'expo-router';

import { type Route } from '@/core/navigation/routes';
import { useAuth } from '@/core/session/AuthProvider';
import { useUnreadNotificationCount } from '@/notifications/shared/useUnreadNotificationCount';
import { IconButton } from '@/ui/button/IconButton';
import { NotificationBellIcon } from '@/ui/button/NotificationBellIcon';

/** The bell in the header of a partner's screen. The inbox leads back to that screen. */
export function PartnerNotificationButton() {
  const { session } = useAuth();
  const unreadCount = useUnreadNotificationCount(session?.accessToken);
  const from = usePathname() as Route;
  return (
    <IconButton framed label="Notifications" href={{ pathname: '/notifications', params: { from } }}>
      <NotificationBellIcon unreadCount={unreadCount} />
    </IconButton>
  );
}
