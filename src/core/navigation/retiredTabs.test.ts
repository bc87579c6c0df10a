/*
 * Checks currentAddress on links as they arrive.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { currentAddress } from './retiredTabs';

test('a link to a tab of an earlier version opens what has taken its place', () => {
  // Without a `from` the way back is the player's home, and a missing sport stays out. Addresses
  // of no retired tab come back unchanged.
  for (const [link, opened] of [
    ['/bookings/?from=/x', '/(player)/my-plan'],
    ['/explore?sport=table-tennis&from=/history', '/search?from=%2Fhistory&tab=academies&query=Table%20Tennis'],
    ['/(player)/tournaments', '/(player)/events?from=%2F(player)%2Fhome'],
    ['/search?query=a%20b', '/search?query=a%20b'],
    ['/constructor', '/constructor'],
  ]) {
    assert.equal(currentAddress(link!), opened);
  }
});
