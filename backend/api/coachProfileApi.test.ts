/*
 * Runs one coach's profile through its whole life over HTTP: text fields, a certificate with its
 * picture, and an experience. The seeded owner acts as the coach, and four other logins try to
 * read or change the same things. The steps build on each other, because ids and picture addresses
 * read from the profile are used in later requests. Changes are checked by fetching the account
 * again, since the routes answer with a bare 204.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type Account } from '@/core/api/records/account';
import { testBackend } from '@backend/testing/testBackend';

/**
 * The picture is plain text under a PNG label, so a later read can compare the downloaded body
 * with the word that went in.
 */
const scan = (content: string) => ({
  file_name: 'license.png',
  content_type: 'image/png',
  file_base64: Buffer.from(content).toString('base64'),
});
const license = { name: 'D License', issuer: 'Federation', issued_at: 'Mar 2019' };
const role = {
  experience_type: 'organization',
  title: 'Coach',
  organization: 'Hill Club',
  location: null,
  start_date: 'Dec 2020',
  end_date: 'Jan 2021',
  is_current: false,
  description: null,
};

test('a coach changes the own profile alone, and what is not sent stays', async (t) => {
  const { ask, signIn, addresses } = await testBackend(t);
  // The names on the left follow the order of the roles in the list below, so the two must be
  // changed together.
  const [token = '', other, guardian, admin, elsewhere] = await Promise.all(
    (['owner', 'coach', 'guardian', 'admin', 'ownerUnderReview'] as const).map(
      async (who) => (await signIn(who)).access_token,
    ),
  );
  const send = async (request: string, body?: object, who = token) => (await ask(request, { token: who, body })).status;
  const profile = async () => (await ask<Account>('GET /auth/me', { token })).data.coach_profile!;
  // Leaving out the reader, or passing undefined, means the coach's own token. An empty string is
  // falsy and sends no Authorization header at all, which is how the 401 case is made.
  const read = async (address: string | null, reader: string | undefined = token) => {
    const headers = reader ? { Authorization: `Bearer ${reader}` } : undefined;
    const answer = await fetch(addresses.api + address, { headers });
    return answer.ok ? answer.text() : answer.status;
  };

  assert.equal(await send('PATCH /auth/coach-profile', { city: 'Goa' }, guardian), 403);
  assert.equal(await send('POST /auth/coach-certificate-document', { ...license, ...scan('first') }), 204);
  assert.equal(await send('POST /auth/coach-experiences', role), 204);
  await send('PATCH /auth/coach-profile', { city: 'Goa', languages: ['Konkani'] });
  // Names the city alone: null clears it, while the languages from the request before must
  // survive.
  await send('PATCH /auth/coach-profile', { city: null });
  const { city, languages, certificates, experiences } = await profile();
  assert.deepEqual([city, languages, certificates.length, experiences.length], [null, ['Konkani'], 1, 1]);

  // The coach and those who manage the academy see the picture, and nobody else.
  const { id, document_url: first } = certificates[0]!;
  assert.match(first!, /\.png$/);
  const readers = [token, admin, other, elsewhere, ''];
  // In the order of readers: the coach and the admin get the content, another coach and the owner
  // of a different academy get 403, and the request without a token gets 401.
  assert.deepEqual(await Promise.all(readers.map((reader) => read(first, reader))), ['first', 'first', 403, 403, 401]);
  const certificate = `PATCH /auth/coach-certificates/${id}`;
  // Another coach gets 404 and not 403, as if the certificate did not exist.
  assert.equal(await send(certificate, license, other), 404);
  // No file is sent here, so the picture must keep its address; the next line checks that.
  assert.equal(await send(certificate, { ...license, issued_at: null }), 204);
  assert.equal((await profile()).certificates[0]!.document_url, first);
  await send(certificate, { ...license, ...scan('second') });
  // A new picture gets a new address, and the old one stops working.
  assert.deepEqual([await read((await profile()).certificates[0]!.document_url), await read(first)], ['second', 404]);

  const experience = `/auth/coach-experiences/${experiences[0]!.id}`;
  // November lies before the start in December, so this fails. Compared as plain text it would
  // pass, because "Nov" sorts after "Dec". The same month for start and end is accepted below.
  assert.equal(await send(`PATCH ${experience}`, { ...role, end_date: 'Nov 2020' }), 422);
  assert.equal(await send(`PATCH ${experience}`, { ...role, end_date: 'Dec 2020' }), 204);
  // The entries run in order: the stranger's attempt must leave the experience in place for the
  // coach's own DELETE to find.
  assert.deepEqual(
    [await send(`DELETE ${experience}`, undefined, other), await send(`DELETE ${experience}`)],
    [404, 204],
  );
  assert.deepEqual((await profile()).experiences, []);
});
