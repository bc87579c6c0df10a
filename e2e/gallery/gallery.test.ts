/*
 * Tries the gallery of components in a browser, without signing anybody in. `openGallery` serves
 * its build on a port of its own and opens it inside a test app, narrowed to one section if a name
 * is given. The tests then check what depends on a real browser, such as timing, layout and
 * missing features.
 */
import assert from 'node:assert/strict';
import { once } from 'node:events';
import { type AddressInfo } from 'node:net';
import { test, type TestContext } from 'node:test';

import { serve } from '@hono/node-server';

import { browserBuild } from '@backend/http/browserBuild';
import { testApp } from '@e2e/testing/testApp';

async function openGallery(t: TestContext, section = '') {
  // Port 0 lets the system choose a free one, which is known only once the server listens. Hence
  // the wait before the address is read.
  const server = serve({ fetch: browserBuild('gallery').fetch, port: 0 });
  await once(server, 'listening');
  t.after(() => server.close());
  const { open, tolerate } = await testApp(t);
  // It looks for the tools of development.
  tolerate('WebSocket connection');
  return open('player', `http://localhost:${(server.address() as AddressInfo).port}/?section=${section}`);
}

test('a dialog takes one answer, also while it fades', async (t) => {
  const { page, press, sees } = await openGallery(t, 'Confirmation dialog');
  await press('Delete');
  const placeOf = (name: string) => page.getByRole('dialog').getByText(name, { exact: true }).boundingBox();
  // Both places are measured while the dialog stands still, as the second click has to land on
  // Delete after Cancel was taken.
  const places = [await placeOf('Cancel'), await placeOf('Delete')];
  // It fades meanwhile.
  for (const place of places) await page.mouse.click(place!.x + 5, place!.y + 5);
  await sees('Last answer: cancelled');
  // An answer taken too late would show only now, so one look isn't enough.
  await page.waitForTimeout(400);
  await sees('Last answer: cancelled');
});

test('a photo is picked over plain http too, where a browser keeps no files', async (t) => {
  const { page, press } = await openGallery(t, 'Photos');
  // A browser treats localhost as secure and offers both, so they are removed by hand. The script
  // runs at the next load, hence the reload.
  await page.addInitScript('delete globalThis.caches; delete Crypto.prototype.randomUUID');
  await page.reload();
  await press('Change the photo');
  const chooser = page.waitForEvent('filechooser');
  await press('Choose Photo');
  await (await chooser).setFiles('backend/media/badminton.jpg');
  await page.locator('img[src^="data:image/jpeg"]').first().waitFor();
});

test('a long place ends before its neighbour', async (t) => {
  const { page } = await openGallery(t, 'Location bar');
  await page.setViewportSize({ width: 320, height: 640 });
  const place = await page.getByRole('button', { name: /^Location: Somewhere/ }).boundingBox();
  const bell = await page.getByRole('button', { name: 'Notifications' }).last().boundingBox();
  // The right edge of the place is its left one plus its width.
  assert.ok(place!.x + place!.width <= bell!.x);
});

test('the gallery shows all sections together and each alone, and none complains', async (t) => {
  const { page, goTo } = await openGallery(t);
  const contents = page.getByRole('navigation').getByRole('link');
  await contents.first().waitFor();
  const sections = await contents.allTextContents();
  assert.ok(sections.length > 0);
  for (const section of sections) {
    // Names contain blanks, so "Location bar" goes into the address as "Location%20bar".
    await goTo(`/?section=${encodeURIComponent(section)}`);
    await page.getByRole('heading', { name: section.toUpperCase(), exact: true }).waitFor();
  }
});
