import '@/platform/testing/browserStorage';
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { copyFile, deleteFile, documentFolder, fileInfo, listFolder } from '@/platform/files';

import {
  deletePlayerProfilePhoto,
  readPlayerProfilePhoto,
  readPlayerProfilePhotoUpload,
  savePlayerProfilePhoto,
  wasPhotoUploaded,
} from './playerPhotos';

const picture = 'data:image/png;base64,iVBORw0KGgr/';
const folder = `${documentFolder}kevrando-profile-photos/`;

test('each player has one photo on the device', async (t) => {
  t.mock.timers.enable({ apis: ['Date'] });
  await deletePlayerProfilePhoto('../asha');
  await savePlayerProfilePhoto('../asha', picture);
  // Ids that are alike, at the same moment.
  const others = await Promise.all(['__/asha', '../asha-1', 'asha'].map((id) => savePlayerProfilePhoto(id, picture)));
  const photos = await Promise.all([1, 2].map(() => savePlayerProfilePhoto('../asha', picture)));
  const photo = await readPlayerProfilePhoto('../asha');
  assert.equal(photo, photos[1]);
  assert.deepEqual(new Set(await listFolder(folder)), new Set([...others, photo]));

  await deletePlayerProfilePhoto('../asha');
  assert.equal(await readPlayerProfilePhoto('../asha'), undefined);
  assert.deepEqual(new Set(await listFolder(folder)), new Set(others));
});

test('whatever fails while a photo is replaced, the player has one, and the next change leaves no other', async (t) => {
  const files = await caches.open('');
  const breakdowns = {
    'the copy': () => t.mock.method(files, 'put', () => Promise.reject(new Error('full'))),
    'the record': () => t.mock.method(localStorage, 'setItem', () => assert.fail('locked')),
    'the deletion': () => t.mock.method(files, 'delete', () => Promise.reject(new Error('busy'))),
  };
  for (const [part, breakDown] of Object.entries(breakdowns)) {
    const before = await savePlayerProfilePhoto('dev', picture);
    const { mock } = breakDown();
    const saved = await savePlayerProfilePhoto('dev', picture).catch(() => undefined);
    mock.restore();
    const photo = await readPlayerProfilePhoto('dev');
    assert.equal(photo, saved ?? before, part);
    assert.ok(await fileInfo(photo), part);

    await savePlayerProfilePhoto('dev', picture);
    assert.equal((await listFolder(folder)).filter((file) => file.includes('/dev-')).length, 1, part);
  }
});

test('a photo that was the one of the login is known for it, until another takes its place', async () => {
  const first = await savePlayerProfilePhoto('kabir', picture, true);
  assert.ok(await wasPhotoUploaded('kabir', first));
  const second = await savePlayerProfilePhoto('kabir', picture);
  assert.ok(!(await wasPhotoUploaded('kabir', second)));
  await deletePlayerProfilePhoto('kabir', first);
  assert.equal(await readPlayerProfilePhoto('kabir'), second);
  await deletePlayerProfilePhoto('kabir', second);
  assert.equal(await readPlayerProfilePhoto('kabir'), undefined);
});

test('a photo is uploaded without the place where it was taken, and only in a format that the backend takes', async () => {
  const jpeg = (notes: string) =>
    Buffer.from(`\xff\xd8\xff\xe0\0\x04JF${notes}\xff\xda\0\x02picture`, 'latin1').toString('base64');
  const taken = `data:image/jpeg;base64,${jpeg('\xff\xe1\x01\x02'.padEnd(260, 'N 12.97'))}`;
  const photo = await savePlayerProfilePhoto('meera', taken);
  assert.deepEqual(await readPlayerProfilePhotoUpload('meera'), {
    uri: photo,
    fileName: 'player-profile.jpg',
    contentType: 'image/jpeg',
    base64: jpeg(''),
  });

  await deleteFile(photo);
  assert.equal(await readPlayerProfilePhotoUpload('meera'), undefined);
  await copyFile(picture, `${documentFolder}photo.HEIC`);
  await savePlayerProfilePhoto('meera', `${documentFolder}photo.HEIC`);
  assert.equal(await readPlayerProfilePhotoUpload('meera'), undefined);
});
