import assert from 'node:assert/strict';
import { once } from 'node:events';
import { type AddressInfo } from 'node:net';
import { test } from 'node:test';

import { serve } from '@hono/node-server';

import { browserBuild } from '@backend/http/browserBuild';
import { testApp } from '@e2e/testing/testApp';

test('the gallery shows all sections together and each alone, and none complains', async (t) => {
  const server = serve({ fetch: browserBuild('gallery').fetch, port: 0 });
  await once(server, 'listening');
  t.after(() => server.close());
  const { open, tolerate } = await testApp(t);
  // It looks for the tools of development.
  tolerate('WebSocket connection');
  const { page, goTo } = await open('player', `http://localhost:${(server.address() as AddressInfo).port}`);

  const contents = page.getByRole('navigation').getByRole('link');
  await contents.first().waitFor();
  const sections = await contents.allTextContents();
  assert.ok(sections.length > 0);
  for (const section of sections) {
    await goTo(`/?section=${encodeURIComponent(section)}`);
    await page.getByRole('heading', { name: section.toUpperCase(), exact: true }).waitFor();
  }
});
