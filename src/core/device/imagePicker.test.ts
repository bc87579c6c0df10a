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

test('a picture that was taken when the system ended the app is not lost', async () => {
  phone.pendingImage = pending();
  const { base64: _content, ...image } = (await pickImageForUpload({ source: 'camera' }))!;
  assert.deepEqual(image, {
    uri: 'file:///picked.HEIC?x=1.png',
    fileName: 'kevrando-image.heic',
    contentType: 'image/heic',
  });
});

test('a failure of the phone says what the user can do', async () => {
  const failures: [message: string, source: 'camera' | 'library', said: RegExp][] = [
    ['Operation in progress', 'library', /^Another panel was still closing when Photos was requested/],
    ['Operation in progress', 'camera', /^Another panel was still closing when the camera was requested/],
    ['No hardware', 'camera', /^The camera could not be opened on this device/],
    ['Permission trouble', 'library', /^Permission trouble$/],
  ];
  phone.libraryPermission = 'granted';
  for (const [message, source, said] of failures) {
    phone.imageFailure = new Error(message);
    await assert.rejects(pickImageUri({ source }), { message: said });
  }
  phone.libraryPermission = 'refused';
  phone.imageFailure = new Error('User rejected');
  await assert.rejects(pickImageUri(), {
    code: 'IMAGE_PICKER_PERMISSION_DENIED',
    source: 'library',
    canAskAgain: false,
  });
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

test('who refused the camera can try again, and then finds the way to the settings', async () => {
  const press = async (name: string) => {
    const buttons = [...document.querySelectorAll('[role=alertdialog] button')] as HTMLButtonElement[];
    buttons.find(({ textContent }) => textContent === name)!.click();
    await new Promise(setImmediate);
  };
  const title = () => document.querySelector('[role=alertdialog]')?.getAttribute('aria-label');
  const take = () =>
    pickImageUri({ source: 'camera' }).catch((failure) => showImagePickerError(failure, 'camera', take));

  phone.cameraPermission = 'refused on request';
  await take();
  await new Promise(setImmediate);
  assert.equal(title(), 'Camera access needed');
  phone.cameraPermission = 'refused';
  await press('Try again');
  await press('Open Settings');
  assert.equal(phone.openedLinks.at(-1), 'app-settings:');
});
