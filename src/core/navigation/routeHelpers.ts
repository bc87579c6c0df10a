import { type Href, type ImperativeRouter } from 'expo-router';

import { admittedRoute } from './access';

/** A route parameter as its screen was given it: a list when the address names it more than once. */
export type RouteParam = string | string[] | undefined;

export const routeParam = (value: RouteParam) => (Array.isArray(value) ? value[0] : value);

/** A parameter that means nothing when it is given more than once. */
export const singleParam = (value: RouteParam) => (typeof value === 'string' ? value : undefined);

/** An address of this app, as opposed to one that leads to another site. */
export const isInternalPath = (address: string) => address.startsWith('/') && !address.startsWith('//');

/** Opens a route over the current screen: what a button or a card does. */
export const openRoute = (router: ImperativeRouter, route: Href) => router.push(admittedRoute(route));

/** Goes back one screen. Answers false, and does nothing, when there is none. */
export function popRoute(router: ImperativeRouter) {
  if (!router.canGoBack()) return false;
  router.back();
  return true;
}

/** Closes screens down to this route, which takes the place of the current screen when it isn't on the stack. */
export function popToRoute(router: ImperativeRouter, route: Href) {
  const destination = admittedRoute(route);
  router.dismissTo(destination);
  // From one tab to another there is nothing to close, and the router ignores the line above.
  router.navigate(destination);
}

/** Leaves a screen: back, else to the screen that `from` names, else to the fallback. */
export function navigateBack(router: ImperativeRouter, from: RouteParam, fallback: Href) {
  if (popRoute(router)) return;
  const origin = routeParam(from);
  if (origin && isInternalPath(origin)) popToRoute(router, origin as Href);
  else router.replace(admittedRoute(fallback));
}
