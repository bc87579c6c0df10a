import { useNavigationContainerRef } from 'expo-router';
import { useEffect } from 'react';

import { addressOf } from './address';
import { type Route } from './routes';

type Navigation = Pick<ReturnType<typeof useNavigationContainerRef>, 'getCurrentRoute'>;

let navigation: Navigation | undefined;

/** For the navigator of the app: lets whatever comes from outside of the screens know which one is shown. */
export function useShownScreen() {
  const container = useNavigationContainerRef();
  useEffect(() => {
    navigation = container;
  }, [container]);
}

/** Whether the screen that is shown is the one of this address, wherever the way back leads from there. */
export function isShown(address: string) {
  const shown = navigation?.getCurrentRoute();
  if (!shown) return false;
  const { name, params } = shown as { name: string; params?: object };
  return subjectOf(address) === subjectOf(addressOf({ pathname: `/${name}`, params } as Route));
}

/** "/(coach)/players?from=/x&q=a" is about the same as "/players?q=a". */
function subjectOf(address: string) {
  const [path = '', query] = address.split('?');
  const params = [...new URLSearchParams(query)].filter(([name]) => name !== 'from').map((param) => param.join('='));
  return [path.replace(/^\/\(\w+\)|\/$/g, ''), ...params.sort()].join(' ');
}
