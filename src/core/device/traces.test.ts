/*
 * Puts one file in each place that `clearTraces` looks through in the cache, and clears twice:
 * with an age, which spares fresh files, and without, as at the end of a login. A player's photo
 * must survive both.
 */
import '@/platform/testing/browserStorage';
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { cacheFolder, copyFile, fileInfo, makeFolder } from '@/platform/files';
import { pendingImage } from '@/platform/images';
import { phone } from '@/platform/simulatedPhone';

import { readPlayerProfilePhoto, savePlayerProfilePhoto } from './playerPhotos';
import { clearTraces } from './traces';

const DAY = 86_400_000;

test('the next person at this phone finds no document and no picked image, but the photos of players', async (t) => {
  t.mock.timers.enable({ apis: ['Date'], now: Date.now() });
  const traces = [
    'kevrando-protected-media/1-letter.pdf',
    'ImagePicker/me.jpg',
    'Print/receipt.pdf',
    `${Date.now()}-a`,
  ];
  const files = traces.map((name) => cacheFolder + name);
  for (const file of files) {
    // Cutting off the file name leaves its folder; for the last trace that is the cache folder
    // itself.
    await makeFolder(file.replace(/[^/]+$/, ''));
    await copyFile('data:image/png;base64,iVBORw0KGgr/', file);
  }
  // Saved from a picked image that is deleted below, so the photo lasts only if it is a copy.
  const photo = await savePlayerProfilePhoto('asha', files[1]!);
  phone.pendingImage = { uri: files[1]! };
  const remaining = async () => (await Promise.all(files.map(fileInfo))).filter(Boolean).length;

  await clearTraces(DAY);
  assert.equal(await remaining(), 4);
  await clearTraces();
  assert.deepEqual([await remaining(), await pendingImage()], [0, undefined]);
  assert.ok((await readPlayerProfilePhoto('asha')) === photo && (await fileInfo(photo)));
});
