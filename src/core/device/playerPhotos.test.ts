import '@/platform/testing/browserStorage';

import assert from 'node:assert/strict';
import { test } from 'node:test';

import { deleteFile, documentFolder, fileInfo, listFolder } from '@/platform/files';

import {
  deletePlayerProfilePhoto,
  readPlayerProfilePhoto,
  readPlayerProfilePhotoUpload,
  savePlayerProfilePhoto,
} from './playerPhotos';

const picture = 'data:image/png;base64,iVBORw0KGgr/';
const folder = `${documentFolder}kevrando-profile-photos/`;

test('a player has one photo on the device, and keeps the old one until the new one is in its place', async (t) => {
  t.mock.timers.enable({ apis: ['Date'] });
  const first = await savePlayerProfilePhoto('../asha', picture);
  assert.equal(await readPlayerProfilePhoto('../asha'), first);
  await savePlayerProfilePhoto('dev', picture);

  await assert.rejects(savePlayerProfilePhoto('../asha', 'http://phone.test/nothing'));
  assert.equal(await readPlayerProfilePhoto('../asha'), first);
  assert.ok(await fileInfo(first));

  t.mock.timers.tick(1000);
  const second = await savePlayerProfilePhoto('../asha', picture);
  assert.equal(await fileInfo(first), undefined);
  assert.deepEqual((await listFolder(folder)).length, 2);

  await deletePlayerProfilePhoto('../asha');
  assert.deepEqual([await fileInfo(second), await readPlayerProfilePhoto('../asha')], [undefined, undefined]);
  assert.equal((await listFolder(folder)).length, 1);
});

test('a photo is uploaded while its file is there, and only in a format that the backend takes', async () => {
  const photo = await savePlayerProfilePhoto('meera', picture);
  const upload = await readPlayerProfilePhotoUpload('meera');
  assert.deepEqual(
    [upload?.fileName, upload?.contentType, upload?.base64],
    ['player-profile.jpg', 'image/jpeg', 'iVBORw0KGgr/'],
  );
  await deleteFile(photo);
  assert.equal(await readPlayerProfilePhotoUpload('meera'), undefined);
});
