/*
 * Mounts one useOnTop and two usePieceOnTop hooks, which share one list of layers, and follows a
 * text as it moves between them.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type ReactNode } from 'react';

import { renderHook } from '@/core/testing/renderHook';

import { useOnTop, usePieceOnTop } from './onTop';

test('a piece of the screen is drawn once, by the topmost layer that is open', async () => {
  const screen = await renderHook<ReactNode, ReactNode>(useOnTop, 'Saved.');
  const sheet = await renderHook<boolean, ReactNode>(usePieceOnTop, false);
  const dialog = await renderHook<boolean, ReactNode>(usePieceOnTop, false);
  // A closed layer gives false and a covered screen undefined; both count as blank here.
  const drawn = () => [screen, sheet, dialog].map((place) => place.current() || '');

  assert.deepEqual(drawn(), ['Saved.', '', '']);
  await sheet.set(true);
  assert.deepEqual(drawn(), ['', 'Saved.', '']);
  await dialog.set(true);
  assert.deepEqual(drawn(), ['', '', 'Saved.']);
  await screen.set('Not saved.');
  assert.deepEqual(drawn(), ['', '', 'Not saved.']);
  // The sheet takes only its own entry out from under the dialog, which stays last.
  await sheet.set(false);
  assert.deepEqual(drawn(), ['', '', 'Not saved.']);
  await dialog.set(false);
  assert.deepEqual(drawn(), ['Not saved.', '', '']);
});
