/*
 * Pins down how ids and values turn into request addresses, and that an unusable id stops a
 * request before `fetch`.
 */
import assert from 'node:assert/strict';
import { mock, test } from 'node:test';

import { academyApi } from './academyApi';
import { paginationQuery, path, query } from './path';

test('an id stays one segment or value, whatever it holds', () => {
  const id = '../a b?c=d&e#ü';
  const encoded = '..%2Fa%20b%3Fc%3Dd%26e%23%C3%BC';
  assert.equal(path`/academies/${id}/ratings?player_id=${id}`, `/academies/${encoded}/ratings?player_id=${encoded}`);
  assert.equal(path`/academies/${'3f2c-9a.b_1'}`, '/academies/3f2c-9a.b_1');
});

test('nothing is sent for an id that would lead to another address', async () => {
  const fetch = mock.method(globalThis, 'fetch');
  for (const id of ['', '.', '..']) {
    await assert.rejects(academyApi.get(id));
    await assert.rejects(academyApi.listRatings(id));
    // The academy id is sound here, so the second id alone has to make the call fail.
    await assert.rejects(academyApi.getMyRating('a-1', id, 'token'));
  }
  // A rejection could also come from a failed network call; only the count shows that none was
  // tried.
  assert.equal(fetch.mock.callCount(), 0);
});

test('a query holds what is given', () => {
  assert.equal(query({ a: undefined, b: null, c: '', d: false }), '');
  // Zero counts as given, unlike false or blank. A space becomes "+" here but "%20" in a path.
  assert.equal(query({ a: 0, b: true, c: 'x y&z', d: undefined }), '?a=0&b=true&c=x+y%26z');
  assert.equal(paginationQuery(), '?page=1&page_size=20');
  assert.equal(
    paginationQuery({ page_size: 5, page: 2, status: 'open', q: 'é' }),
    '?q=%C3%A9&page=2&page_size=5&status=open',
  );
});
