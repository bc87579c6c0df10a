import { router } from 'expo-router';

import { currentAddress } from './retiredTabs';

type Link = { path: string; initial: boolean };

/**
 * Where a link from outside of the app leads. While the app runs, it opens over what the user does: the router would go
 * back to a screen that is open already, and drop without a question what is entered on those above it.
 */
export function redirectSystemPath({ path, initial }: Link) {
  if (initial) return path;
  router.push(currentAddress(path.replace(/^[\w-]+:\/+/, '/')));
  return null;
}
