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
  // The router reads a parameter twice where the scheme still stands before it.
  const address = path.replace(/^https?:\/\/[^/?#]+\/?|^[\w-]+:\/+/, '/');
  if (initial) return address;
  const current = currentAddress(address) as Address;
  if (hasScreen(current)) showAddress(router, current);
  return null;
}
