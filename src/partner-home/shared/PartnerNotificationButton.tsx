import { usePathname } from 'expo-router';

import { type Route } from '@/core/navigation/routes';
import { NotificationButton } from '@/notifications/shared/NotificationButton';

/** The bell in the header of a partner's screen. */
export const PartnerNotificationButton = () => <NotificationButton from={usePathname() as Route} />;
