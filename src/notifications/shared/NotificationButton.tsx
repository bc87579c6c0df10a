import { type Route } from '@/core/navigation/routes';
import { useAuth } from '@/core/session/AuthProvider';
import { IconButton } from '@/ui/button/IconButton';
import { NotificationBellIcon } from '@/ui/button/NotificationBellIcon';

import { useUnreadNotificationCount } from './useUnreadNotificationCount';

/** The bell in the header of a screen, to which the inbox leads back. */
export function NotificationButton({ from }: { from: Route }) {
  const { session } = useAuth();
  const unreadCount = useUnreadNotificationCount(session?.accessToken);
  return (
    <IconButton framed label="Notifications" href={{ pathname: '/notifications', params: { from } }}>
      <NotificationBellIcon unreadCount={unreadCount} />
    </IconButton>
  );
}
