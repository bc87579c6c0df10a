/*
 * Checks that the browser's files behave like a phone's folders. The tests share one store and
 * build on each other: the first leaves `photos/` with `a.png` in it, which the later ones expect
 * to find, so their order matters.
 */
import './testing/browserStorage';
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { copyFile, deleteFile, documentFolder, fileInfo, listFolder, makeFolder, readAsBase64 } from './files';

const photos = `${documentFolder}photos/`;
const picture = 'data:image/png;base64,iVBORw0KGgr/';

test('a file needs its folder, as on a phone', async () => {
  await assert.rejects(copyFile(picture, `${photos}a.png`), /no folder/);
  await assert.rejects(listFolder(photos), /no folder/);
  await makeFolder(photos);
  await copyFile(picture, `${photos}a.png`);
  assert.equal(await readAsBase64(`${photos}a.png`), 'iVBORw0KGgr/');
});

test('a folder lists what lies in it, not what lies deeper or beside it', async () => {
  await makeFolder(`${photos}old/years/`);
  // Begins with the same letters as `photos/` but for the slash, so it would turn up below if
  // folders were compared without their final "/".
  await makeFolder(`${documentFolder}photos-of-others/`);
  await copyFile(picture, `${photos}old/b.png`);
  // Entries come in the order in which they were stored, so `years/` stands before `b.png`.
  assert.deepEqual(await listFolder(`${photos}old/`), [`${photos}old/years/`, `${photos}old/b.png`]);
  assert.deepEqual(await listFolder(photos), [`${photos}a.png`, `${photos}old/`]);
});

test('a deleted folder takes its files along; deleting again is no failure', async () => {
  await deleteFile(`${photos}old/`);
  await deleteFile(`${photos}old/`);
  assert.equal(await fileInfo(`${photos}old/b.png`), undefined);
  await assert.rejects(readAsBase64(`${photos}old/b.png`), /no file/);
  assert.deepEqual(await listFolder(photos), [`${photos}a.png`]);
});
