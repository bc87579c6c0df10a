import { usePathname, useRouter } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';

import { addressOf } from '@/core/navigation/address';
import { replaceRoute, showRoute } from '@/core/navigation/routeHelpers';
import { type Route } from '@/core/navigation/routes';
import { useAuth } from '@/core/session/AuthProvider';
import { loadPushService } from '@/platform/push';

import { INBOX } from './destinations';
import { followNotificationResponses } from './followNotificationResponses';
import { keepDeviceRegistered } from './keepDeviceRegistered';

/** While the splash shows, there is no screen yet over which another could open. */
const isStartupPath = (path: string) => path === '/' || path === '/index';

/** What has arrived for one login is not for the next person at the phone to read or to press. */
const clearTray = () => {
  loadPushService()
    .then((push) => push.dismissAll())
    .catch(() => undefined);
};

/** Connects the phone's notifications with the app. Shows nothing. */
export function PushNotificationManager() {
  const router = useRouter();
  const { session, login, isLoading } = useAuth();
  /** By the login; a visitor has none. */
  const person = isLoading ? undefined : session ? login : 0;
  /** With whom the app has started. */
  const [first, setFirst] = useState(person);
  if (first === undefined && person !== undefined) setFirst(person);
  const path = usePathname();
  const isActive = Boolean(session) && !isStartupPath(path);

  const currentSession = useEffectEvent(() => session);
  const open = useEffectEvent((route: Route, reader: number) => {
    if (!session || login !== reader) return;
    // An inbox below this one would still offer what has just been answered.
    if (path === INBOX && addressOf(route).startsWith(INBOX)) replaceRoute(router, route);
    else showRoute(router, route);
  });

  useEffect(() => (person === undefined ? undefined : clearTray), [person]);

  useEffect(() => {
    if (!isActive) return undefined;
    return followNotificationResponses({
      session: () => currentSession(),
      wasSignedInAtStart: login === first,
      open: (route) => open(route, login),
    });
  }, [isActive, login, first]);

  useEffect(() => {
    // One that has run out is about to get a successor, which would be registered once more.
    if (!isActive || !session || session.expiresAt <= Date.now()) return undefined;
    return keepDeviceRegistered(session.accessToken);
  }, [isActive, session]);

  return null;
}
