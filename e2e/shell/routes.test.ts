import assert from 'node:assert/strict';
import { test } from 'node:test';

import { testApp } from '@e2e/testing/testApp';

test('a screen gets the text that its address means, and nothing made of it', async (t) => {
  const { open } = await testApp(t);
  const { page } = await open('player', `/forgot-password?identifier=${encodeURIComponent('Turf %26 Track')}`);
  assert.equal(await page.getByLabel('Email address').inputValue(), 'Turf %26 Track');
});
