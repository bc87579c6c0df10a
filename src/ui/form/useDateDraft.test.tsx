import assert from 'node:assert/strict';
import { test } from 'node:test';

import { renderHook } from '@/core/testing/renderHook';

import { useDateDraft } from './useDateDraft';

/** A screen that holds what the field gives it. */
async function openField(value = '') {
  const received: string[] = [];
  let options = { value, onChange: (date: string) => void received.push(date), maxDate: new Date(2026, 11, 22) };
  const field = await renderHook(useDateDraft, options);
  const set = (change: Partial<typeof options>) => field.set((options = { ...options, ...change }));
  const type = async (text: string) => {
    await field.settle(() => field.current().type(text));
    await set({ value: received.at(-1)! });
  };
  const shown = () => [field.current().text, field.current().refusal];
  return { received, set, type, shown };
}

test('the screen gets a date with its last digit, and loses it with the first that is deleted', async () => {
  const { received, type, shown } = await openField();
  for (const text of ['1', '12', '120', '12 / 05', '12 / 05 / 2024', '12 / 05 / 202']) await type(text);
  assert.deepEqual(received, ['', '', '', '', '2024-05-12', '']);
  assert.deepEqual(shown(), ['12 / 05 / 202', undefined]);
});

test("only a value of the screen's own replaces what is typed", async () => {
  const { set, type, shown } = await openField('2024-05-12');
  assert.deepEqual(shown(), ['12 / 05 / 2024', undefined]);

  await type('31042024');
  await set({ value: '' });
  assert.deepEqual(shown(), ['31 / 04 / 2024', 'invalid']);

  await set({ value: '2026-12-01' });
  assert.deepEqual(shown(), ['01 / 12 / 2026', undefined]);
  await set({ value: '' });
  assert.deepEqual(shown(), ['', undefined]);
});

test('new bounds judge the date again, and tell the screen nothing', async () => {
  const { received, set, type, shown } = await openField();
  await type('22122026');
  await set({ maxDate: new Date(2026, 11, 21) });
  assert.deepEqual(shown(), ['22 / 12 / 2026', 'afterMax']);
  assert.deepEqual(received, ['2026-12-22']);
});
