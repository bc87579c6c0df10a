import { type ImperativeRouter } from 'expo-router';

import { reloadShownScreen } from '@/core/data/queryClient';
import { isSecondPress } from '@/platform/quickPress';

import { admittedRoute } from './access';
import { type Address } from './parameterKinds';
import { type Route } from './routes';
import { isShown } from './shownScreen';

/** Opens a route over the current screen: what a button or a card does. Two quick presses open it once. */
export function openRoute(router: ImperativeRouter, route: Route) {
  if (!isSecondPress()) router.push(admittedRoute(route));
}

/** Opens a route over the current screen that comes from elsewhere than a press on it, as from a notification. */
export const showRoute = (router: ImperativeRouter, route: Route) => showAddress(router, admittedRoute(route));

/** The screen that is shown already stays, with all that is entered there, and loads anew. */
export function showAddress(router: ImperativeRouter, address: Address) {
  if (isShown(address)) {
    // It is told that it was opened.
    router.setParams({});
    void reloadShownScreen();
  } else router.push(address);
}

/** Opens a route in the place of the current screen. */
export const replaceRoute = (router: ImperativeRouter, route: Route) => router.replace(admittedRoute(route));

/** Goes back one screen, two quick presses too. Answers false, and does nothing, when there is none. */
export function popRoute(router: ImperativeRouter) {
  if (!router.canGoBack()) return false;
  if (!isSecondPress()) router.back();
  return true;
}

/** Closes screens down to this route, which takes the place of the current screen when it isn't on the stack. */
export function popToRoute(router: ImperativeRouter, route: Route) {
  const destination = admittedRoute(route);
  router.dismissTo(destination);
  // From one tab to another there is nothing to close, and the router ignores the line above.
  router.navigate(destination);
}

/** Leaves a screen: back, else to the screen that `from` names, else to the fallback. */
export function navigateBack(router: ImperativeRouter, from: Route | undefined, fallback: Route) {
  if (isSecondPress()) return;
  if (router.canGoBack()) router.back();
  else if (from) popToRoute(router, from);
  else replaceRoute(router, fallback);
}
