import { useEffect, useRef } from 'react';

import { ensureNotificationAccess } from '@/notifications/notificationAccess';
import { isPhysicalDevice } from '@/platform/device';
import { loadPushService } from '@/platform/push';

/** Asks for notifications, once while the screen lives. Only the home screens do. */
export function useHomeNotificationPermission(isEnabled = true) {
  const hasAsked = useRef(false);

  useEffect(() => {
    if (!isEnabled || hasAsked.current || !isPhysicalDevice()) return;
    hasAsked.current = true;
    loadPushService()
      .then((push) => ensureNotificationAccess(push, { requestPermission: true }))
      .catch(() => undefined);
  }, [isEnabled]);
}
