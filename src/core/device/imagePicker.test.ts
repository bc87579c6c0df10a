import '@/core/testing/renderHook';
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { phone } from '@/platform/simulatedPhone';

import { pickImageForUpload, pickImageUri, pickSupportImage } from './imagePicker';
import { requestRuntimePermission } from './permissionQueue';
import { showImagePickerError } from './showImagePickerError';

const pending = (details = {}) => ({ uri: 'file:///picked.HEIC?x=1.png', base64: 'AAAA', ...details });

test('the phone is asked for one thing at a time, and a refusal holds nothing up', async () => {
  const asked: string[] = [];
  let refuse = (_reason: Error) => {};
  const first = requestRuntimePermission('location', () => {
    asked.push('location');
    return new Promise((_resolve, reject) => (refuse = reject));
  });
  const second = requestRuntimePermission('notifications', async () => asked.push('notifications'));
  await new Promise(setImmediate);
  assert.deepEqual(asked, ['location']);
  refuse(new Error('declined'));
  await assert.rejects(first, /declined/);
  assert.equal(await second, 2);
});

test('a picture that was taken when the system ended the app is not lost, whatever it was taken for', async () => {
  phone.pendingImage = pending();
  const { base64: _content, ...image } = (await pickImageForUpload({ source: 'camera' }))!;
  assert.deepEqual(image, {
    uri: 'file:///picked.HEIC?x=1.png',
    fileName: 'kevrando-image.heic',
    contentType: 'image/heic',
  });
  phone.pendingImage = { uri: 'data:image/png;base64,iVBORw0KGgr/' };
  assert.equal((await pickImageForUpload())?.base64, 'iVBORw0KGgr/');
  // The note in it says where the photo was taken.
  const jpeg = (...notes: number[]) => Buffer.from([0xff, 0xd8, ...notes, 0xff, 0xda, 0, 2]).toString('base64');
  phone.pendingImage = { uri: `data:image/jpeg;base64,${jpeg(0xff, 0xe1, 0, 4, 1, 2)}` };
  assert.equal((await pickImageForUpload())?.base64, jpeg());
});

test('an upload is declared as what it holds', async () => {
  phone.pendingImage = pending({ mimeType: 'image/png', base64: '/9j/AAAA' });
  assert.equal((await pickImageForUpload())?.contentType, 'image/jpeg');
});

test('a failure of the phone says what the user can do', async () => {
  const failures: [message: string, source: 'camera' | 'library', said: RegExp][] = [
    ['Operation in progress', 'library', /^Another panel was still closing when Photos was requested/],
    ['Operation in progress', 'camera', /^Another panel was still closing when the camera was requested/],
    ['No hardware', 'camera', /^The camera could not be opened on this device/],
    ['Permission trouble', 'library', /^Permission trouble$/],
    ["Call to function 'Picker.open' has been rejected.\n→ Caused by: No space left", 'library', /^No space left$/],
  ];
  phone.libraryPermission = 'granted';
  for (const [message, source, said] of failures) {
    phone.imageFailure = new Error(message);
    await assert.rejects(pickImageUri({ source }), { message: said });
  }
  phone.imageFailure = undefined;
});

test('a support image may have five megabytes, and is named for a JPEG', async () => {
  // Four characters hold three bytes.
  const text = (bytes: number) =>
    'A'.repeat(Math.ceil(bytes / 3) * 4 - (3 - (bytes % 3))) + '='.repeat(3 - (bytes % 3));
  const limit = 5 * 1024 * 1024;
  phone.pendingImage = pending({ fileName: ' IMG.1.PNG', base64: text(limit) });
  const draft = await pickSupportImage();
  assert.deepEqual([draft?.fileName, draft?.contentType, draft?.sizeBytes], ['IMG.1.jpg', 'image/jpeg', limit]);
  phone.pendingImage = pending({ base64: `${text(limit - 2)}AAAA` });
  await assert.rejects(pickSupportImage(), /5MB or smaller/);
});

test('who refused the camera or the photos can say yes after all, and else finds the way to the settings', async () => {
  const settle = () => new Promise((ended) => setTimeout(ended));
  const alert = () => [...document.querySelectorAll('[role=alertdialog] :is(h2, button)')] as HTMLElement[];
  const texts = () => alert().map(({ textContent }) => textContent);
  const press = async (name: string) => {
    alert()[texts().indexOf(name)]!.click();
    await settle();
  };
  const sources = [
    ['camera', 'Camera'],
    ['library', 'Photos'],
  ] as const;
  for (const [source, label] of sources) {
    const permission = `${source}Permission` as const;
    const picked: unknown[] = [];
    const pick = async () => {
      try {
        picked.push(await pickImageUri({ source }));
      } catch (failure) {
        showImagePickerError(failure, source, pick);
      }
    };

    phone[permission] = 'refused on request';
    await pick();
    await settle();
    assert.deepEqual(texts(), [`${label} access needed`, 'Not now', 'Try again']);
    phone[permission] = 'refused';
    await press('Try again');
    assert.deepEqual(texts(), [`${label} access needed`, 'Not now', 'Open Settings']);
    phone.unknownLinks = ['app-settings:'];
    await press('Open Settings');
    assert.deepEqual(texts(), ['Open Settings manually', 'OK']);
    await press('OK');

    phone[permission] = 'refused on request';
    await pick();
    await settle();
    phone[permission] = 'granted on request';
    phone.pendingImage = pending();
    await press('Try again');
    assert.equal(picked.length, 1);
  }
});
