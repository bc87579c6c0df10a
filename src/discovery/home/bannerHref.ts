import { type Href } from 'expo-router';

const routes: Partial<Record<string, Href>> = {
  '/academies': { pathname: '/search', params: { from: '/(player)/home', tab: 'academies' } },
  '/explore': { pathname: '/search', params: { from: '/(player)/home', tab: 'academies' } },
  '/events': '/(player)/events',
  '/tournaments': '/(player)/events',
  '/plans': '/(player)/my-plan',
  '/my-plans': '/(player)/my-plan',
};

/** Where a banner leads: a route of the app, a web address, or nowhere. */
export function resolveHomeBannerHref(
  actionUrl: string | null | undefined,
): { route: Href } | { link: string } | undefined {
  const address = actionUrl?.trim() ?? '';
  const route = routes[address];
  if (route) return { route };
  return /^https?:\/\//i.test(address) ? { link: address } : undefined;
}
