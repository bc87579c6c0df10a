/*
 * Takes useFirstThatLoads through its candidates by skipping one after another.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { renderHook } from '@/core/testing/renderHook';

import { useFirstThatLoads } from './useFirstThatLoads';

test('a picture that fails gives way to the next, until the candidates change', async () => {
  // The gap and the second 'server' drop out, which leaves two candidates, so two failures use
  // them up.
  const pictures = await renderHook(useFirstThatLoads, ['server', undefined, 'device', 'server']);
  const shown = () => pictures.current().picture;
  const fail = () => pictures.settle(() => pictures.current().skip());

  assert.equal(shown(), 'server');
  await fail();
  assert.equal(shown(), 'device');
  await fail();
  assert.equal(shown(), undefined);
  await pictures.set(['server']);
  assert.equal(shown(), 'server');
});
