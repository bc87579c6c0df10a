import { sports } from '@/core/domain/sports';
import { lookUp } from '@/core/lookUp';

import { addressOf, readParams } from './address';
import { type Route, type RouteParams } from './routes';

const home = '/(player)/home';

/** What has taken the place of the tabs of earlier versions. Parameters that nobody names stay behind. */
export const retiredTabs = {
  '/(player)/bookings': (): Route => '/(player)/my-plan',

  '/(player)/explore': ({ from = home, sport }: RouteParams<'/(player)/explore'>): Route => {
    const query = sports.find(({ id }) => id === sport)?.name;
    return { pathname: '/search', params: { from, tab: 'academies', query } };
  },

  '/(player)/tournaments': ({ from = home, sport }: RouteParams<'/(player)/tournaments'>): Route => ({
    pathname: '/(player)/events',
    params: { from, sport: sport || null },
  }),
};

export type RetiredPath = keyof typeof retiredTabs;

/**
 * The address to open for one that may be out of date. A retired tab would lead on by itself, but bring all tabs along:
 * they would lie between its successor and the screen to which the user wants to go back.
 */
export function currentAddress(address: string) {
  const [path = '', query] = address.split('?');
  const tab = path.replace(/\/$/, '').replace(/^\/(\(player\)\/)?/, '/(player)/') as RetiredPath;
  const successor = lookUp(retiredTabs, tab);
  return successor ? addressOf(successor(readParams(tab, Object.fromEntries(new URLSearchParams(query))))) : address;
}
