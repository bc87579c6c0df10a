/*
 * Runs `openProtectedMedia` against a mocked `fetch` and a simulated phone, then checks the
 * requests, the cached files and the addresses that were opened. Each test calls `serve` first, as
 * that sets the answer of the download. The phone and its cache folder are shared by the tests, so
 * a test empties `openedDocuments`, takes its last entry or compares with a count taken before.
 */
import '@/platform/testing/browserStorage';
import assert from 'node:assert/strict';
import { test, type TestContext } from 'node:test';

import { cacheFolder, copyFile, fileInfo, listFolder } from '@/platform/files';
import { phone } from '@/platform/simulatedPhone';

import { openProtectedMedia } from './protectedMedia';
import { clearTraces } from './traces';

const DAY = 86_400_000;

/** Answers each download, and tells what was asked. */
function serve(t: TestContext, status = 200, type = 'application/pdf') {
  const asked: [url: string, authorization: string | null][] = [];
  const real = globalThis.fetch;
  t.mock.method(globalThis, 'fetch', async (url: string, options?: RequestInit) => {
    // Addresses that begin with `data:` go to the real `fetch` and stay out of `asked`.
    if (url.startsWith('data:')) return real(url);
    asked.push([url, new Headers(options?.headers).get('Authorization')]);
    return new Response('a document', { status, headers: { 'Content-Type': type } });
  });
  Object.assign(globalThis, { window: { open: () => undefined } });
  return asked;
}

test('only our own backend gets to see the token', async (t) => {
  const asked = serve(t);
  await openProtectedMedia('/api/v1/media/7', 'secret');
  await openProtectedMedia('https://elsewhere.example/file.pdf', 'secret');
  assert.deepEqual(asked, [
    ['http://api.test/api/v1/media/7', 'Bearer secret'],
    ['https://elsewhere.example/file.pdf', null],
  ]);
});

test('a document has a name that stays in its folder and tells other apps what it is', async (t) => {
  // The fourth name gets `.jpg` because `.2024` is no ending of a JPEG. The third has 164
  // characters and keeps its last 100, which are 24 times `long` and `.PDF`; that ending fits in
  // capitals, too.
  const names: [type: string, given: string, kept: string][] = [
    ['application/pdf', '../my licence', '..-my-licence.pdf'],
    ['application/pdf', '', 'kevrando-document.pdf'],
    ['application/pdf', `${'long'.repeat(40)}.PDF`, `${'long'.repeat(24)}.PDF`],
    ['image/jpeg; charset=binary', 'licence.2024', 'licence.2024.jpg'],
    ['image/jpeg', 'licence.jpeg', 'licence.jpeg'],
    ['application/octet-stream', 'letter.docx', 'letter.docx'],
  ];
  for (const [type, given, kept] of names) {
    serve(t, 200, type);
    await openProtectedMedia('/media/7', 'secret', given);
    const [, folder, name] = /([^/]+)\/\d{13}-([^/]*)$/.exec(phone.openedDocuments.at(-1)!)!;
    assert.deepEqual([folder, name], ['kevrando-protected-media', kept]);
    t.mock.restoreAll();
  }
});

test('documents that are opened at the same moment stay apart', async (t) => {
  serve(t);
  // With the clock standing still, only the step of at least one in `newStamp` can keep the two
  // names apart.
  t.mock.timers.enable({ apis: ['Date'], now: Date.now() });
  phone.openedDocuments = [];
  await Promise.all(['/media/1', '/media/2'].map((document) => openProtectedMedia(document, 'secret')));
  assert.equal(new Set(phone.openedDocuments).size, 2);
});

test('a document that comes when its user has signed out is neither shown nor kept', async (t) => {
  serve(t);
  const answer = globalThis.fetch;
  t.mock.method(globalThis, 'fetch', async (url: string, options?: RequestInit) => {
    // The login ends after `watchLoginEnd` was called but before the answer arrives, so the
    // finished download has to be deleted.
    if (!url.startsWith('data:')) await clearTraces();
    return answer(url, options);
  });
  phone.openedDocuments = [];
  await assert.rejects(openProtectedMedia('/media/7', 'secret'), { name: 'OvertakenError' });
  assert.deepEqual([phone.openedDocuments, await listFolder(`${cacheFolder}kevrando-protected-media/`)], [[], []]);
});

test('a document that nobody can open or download leaves no copy', async (t) => {
  const documents = async () => (await listFolder(`${cacheFolder}kevrando-protected-media/`)).length;
  const before = await documents();
  serve(t, 404);
  await assert.rejects(openProtectedMedia('/media/7', 'secret'), {
    message: 'The protected document could not be downloaded (404).',
  });
  t.mock.restoreAll();
  serve(t);
  phone.hasDocumentViewer = false;
  await assert.rejects(openProtectedMedia('/media/7', 'secret'), /No application is available/);
  phone.hasDocumentViewer = true;
  assert.equal(await documents(), before);
});

test('documents older than a day go with the next one, wherever they lie', async (t) => {
  serve(t);
  t.mock.timers.enable({ apis: ['Date'], now: Date.now() });
  // Thirteen digits and a hyphen directly in the cache folder are what `clearTraces` takes for a
  // stray document.
  const stray = `${cacheFolder}${Date.now()}-old.pdf`;
  await copyFile('data:text/plain,old', stray);
  await openProtectedMedia('/media/1', 'secret', 'first.pdf');
  const first = phone.openedDocuments.at(-1)!;
  // One second short of a day, both files must survive the second opening; two seconds later they
  // are past it, and the third removes them.
  t.mock.timers.tick(DAY - 1000);
  await openProtectedMedia('/media/2', 'secret');
  assert.ok((await fileInfo(first)) && (await fileInfo(stray)));
  t.mock.timers.tick(2000);
  await openProtectedMedia('/media/3', 'secret');
  assert.deepEqual([await fileInfo(first), await fileInfo(stray)], [undefined, undefined]);
});
