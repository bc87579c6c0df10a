import { router } from 'expo-router';

import { hasScreen } from './access';
import { type Address } from './parameterKinds';
import { currentAddress } from './retiredTabs';
import { showAddress } from './routeHelpers';

type Link = { path: string; initial: boolean };

/**
 * Where a link from outside of the app leads. While the app runs, it opens over what the user does: the router would go
 * back to a screen that is open already, and drop without a question what is entered on those above it. One that leads to
 * no screen only brings the app to the front.
 */
export function redirectSystemPath({ path, initial }: Link) {
  if (initial) return path;
  const address = currentAddress(path.replace(/^https?:\/\/[^/?#]+\/?|^[\w-]+:\/+/, '/')) as Address;
  if (hasScreen(address)) showAddress(router, address);
  return null;
}
