import { type Route } from '@/core/navigation/routes';

const search: Route = { pathname: '/search', params: { from: '/(player)/home', tab: 'academies' } };
const routes = new Map<string, Route>([
  ['/academies', search],
  ['/explore', search],
  ['/events', '/(player)/events'],
  ['/tournaments', '/(player)/events'],
  ['/plans', '/(player)/my-plan'],
  ['/my-plans', '/(player)/my-plan'],
]);

/** Where a banner leads: a route of the app, a web address, or nowhere. */
export function resolveHomeBannerHref(
  actionUrl: string | null | undefined,
): { route: Route } | { link: string } | undefined {
  const address = actionUrl?.trim() ?? '';
  const route = routes.get(address);
  if (route) return { route };
  return /^https?:\/\//i.test(address) ? { link: address } : undefined;
}
