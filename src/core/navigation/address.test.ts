/*
 * Checks that addressOf and readParams undo each other, and that readParams drops what it can't
 * use. Values go from addressOf through a real URL, which splits the query as the router would,
 * and back into readParams. The last test is mostly one for the type checker.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { addressOf, readParams } from './address';
import { type Route, type RoutePath } from './routes';

/** What the router keeps of an address. */
function opened(route: Route) {
  // An address is only a path, which URL can't parse without a base. Parameters in brackets stay
  // in the path, so they are missing from the result.
  const { searchParams } = new URL(addressOf(route), 'app://');
  return Object.fromEntries([...searchParams.keys()].map((name) => [name, searchParams.getAll(name)]));
}
const handedOver = (route: { pathname: RoutePath } & Route) => readParams(route.pathname, opened(route));

test('a screen reads what its opener has handed over', () => {
  // These values break if anything is encoded or decoded once too often: a second decoding would
  // turn %26 into "&". The pathname 'constructor' is no route of the table, so the record must
  // travel as JSON.
  const review = {
    tournamentId: 'a/b?c=d&e#f',
    teamName: 'Turf %26 Track + 100 %',
    playerIds: ['1', '2'],
    registrationDetails: { weight: 52, belts: ['green'], pathname: 'constructor' },
  };
  // The null stays out of the address, so the result has no playerName at all, while the empty one
  // below comes back as ''.
  assert.deepEqual(handedOver({ pathname: '/tournament-review', params: { ...review, playerName: null } }), review);
  assert.deepEqual(handedOver({ pathname: '/enrollment-success', params: { amountMinor: 150_000, playerName: '' } }), {
    amountMinor: 150_000,
    playerName: '',
  });
});

test('the way back keeps its own parameters, and its own way back', () => {
  const reviews = { academyName: 'Ace & Co', canRate: true, from: '/search' } as const;
  // The inner route becomes an address of its own and is then encoded again as one value, so its
  // "&" and "=" don't mix with the outer query.
  const { from } = handedOver({
    pathname: '/academy-rating',
    params: { from: { pathname: '/academy-reviews', params: reviews } },
  });
  assert.deepEqual(handedOver({ pathname: '/academy-reviews', params: opened(from!) }), reviews);
});

test('parts of the path are parameters too', () => {
  // In a replacement text '$&' would insert the matched "[batchId]". It is encoded to %24%26
  // before it gets there, and the slash to %2F, so it adds no segment.
  const route = { pathname: '/academy/[id]/batch/[batchId]', params: { id: 'a/1', batchId: '$&' } } as const;
  assert.equal(addressOf(route), '/academy/a%2F1/batch/%24%26');
  assert.deepEqual(readParams(route.pathname, route.params), route.params);
});

test('an address from outside yields only what can be meant', () => {
  for (const [path, texts, expected] of [
    ['/search', { tab: 'Academies', query: ['one', 'two'], unknown: 'x' }, { query: 'one' }],
    ['/search', { tab: ['all', 'all'], from: '//example.com' }, {}],
    ['/search', { from: ['/academy/42', '/academy/43'] }, { from: '/academy/42' }],
    ['/search', { from: 'academy/42' }, {}],
    ['/register', { step: '2.5' }, { step: 2.5 }],
    ['/register', { step: ' ', mode: 'Edit' }, {}],
    ['/staff-activate', { token: ['t', 'u'] }, {}],
    ['/tournament-review', { registrationDetails: '[1]', playerIds: ' 1,,' }, { playerIds: ['1'] }],
    ['/tournament-review', { registrationDetails: 'null' }, {}],
    ['/academy-reviews', { canRate: 'TRUE' }, {}],
    ['/academy-reviews', { canRate: 'false' }, { canRate: false }],
    ['/partner-player-history', { profileImageUrl: 'https://example.com/a.jpg' }, {}],
    ['/partner-player-history', { profileImageUrl: '/media/a.jpg' }, { profileImageUrl: '/media/a.jpg' }],
  ] as const) {
    // The strict comparison also tells a missing name from one that is undefined, so a refused
    // value must leave no key behind.
    assert.deepEqual(readParams(path, texts), expected);
  }
});

test('a misspelt route, parameter or value does not compile', () => {
  const routes: Route[] = [
    // @ts-expect-error
    '/serch',
    // @ts-expect-error
    { pathname: '/search', params: { querry: 'tennis' } },
    // @ts-expect-error
    { pathname: '/search', params: { tab: 'academy' } },
    // @ts-expect-error
    { pathname: '/academy/[id]', params: { sport: 'tennis' } },
  ];
  // @ts-expect-error
  const { querry } = readParams('/search');
  assert.deepEqual([routes.length, querry], [4, undefined]);
});
