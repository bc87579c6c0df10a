/*
 * Tests the operator's reviews against a running backend: it changes records through the operator
 * and the domain functions, then checks both the state and what is served over HTTP.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type AcademyChanges } from '@/core/api/records/academy';
import { type ImageUpload } from '@/core/api/records/upload';

import { keepBackgroundImage, updateAcademy } from './domain/academyApplications';
import { academyId } from './seed/academies';
import { recordOf } from './state';
import { testBackend } from './testing/testBackend';

const photo: ImageUpload = { file_name: 'a.png', content_type: 'image/png', image_base64: 'AAAA' };

test('a review opens an academy, or says what is missing', async (t) => {
  const { ask, state, operator } = await testBackend(t);
  const academy = recordOf(state.academies, academyId('risingPalm'));
  // Asks anew on each call, as the same address has to answer differently before and after the
  // approval.
  const look = async () => (await ask(`GET /academies/${academy.id}`)).status;
  operator.reject('rising palm', 'The license is out of date.');
  assert.deepEqual([academy.onboarding_status, academy.kyc_notes], ['rejected', 'The license is out of date.']);
  // The rejection has used up the review, so a second decision is refused.
  assert.throws(() => operator.approve('rising palm'), /nothing to review/);
  assert.equal(await look(), 404);
  assert.equal(state.notifications.at(-1)?.body, 'The license is out of date.');

  // Stands in for handing the application in again; without it, approve would throw as it did
  // above.
  academy.onboarding_status = 'pending_review';
  operator.approve(academy.id);
  assert.equal(await look(), 200);
  assert.equal(academy.kyc_notes, null);
});

test('what an approved academy changes shows once it is approved, and only the pictures in use are kept', async (t) => {
  const { addresses, state, operator } = await testBackend(t);
  const monsoon = recordOf(state.academies, academyId('monsoon'));
  const before = monsoon.background_image_url;
  const isServed = async (address: string) => (await fetch(addresses.api + address)).ok;
  const upload = () => keepBackgroundImage(state, monsoon, photo).background_image_url;
  const change = () => {
    const background_image_url = upload();
    updateAcademy(state, monsoon, { background_image_url, submit_for_review: true } as AcademyChanges);
    return background_image_url;
  };

  // A rejected change leaves the old picture in place, and the new one is no longer served.
  const rejected = change();
  operator.reject('monsoon', 'Too dark.');
  assert.deepEqual([monsoon.background_image_url, await isServed(rejected)], [before, false]);

  // The second change takes the place of the first while both wait, so only the second may survive
  // the approval.
  const replaced = change();
  const approved = change();
  // This upload belongs to no change, and the approval must not pick it up.
  upload();
  operator.approve('monsoon');
  assert.equal(monsoon.background_image_url, approved);
  // A further change that still waits must not cost the academy the picture in use.
  change();
  assert.deepEqual([await isServed(replaced), await isServed(approved)], [false, true]);

  // The picture is still served, as just checked, so the refusal is due to the other academy
  // asking for it.
  const stolen = { background_image_url: approved, submit_for_review: true } as AcademyChanges;
  const other = recordOf(state.academies, academyId('deccan'));
  assert.throws(() => updateAcademy(state, other, stolen), /no longer there/);
});
