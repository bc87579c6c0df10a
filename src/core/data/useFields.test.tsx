import assert from 'node:assert/strict';
import { test } from 'node:test';

import { renderHook } from '@/core/testing/renderHook';

import { useField, useFields } from './useFields';

test('a key press draws its own field alone', async () => {
  const screen = await renderHook(() => useFields({ name: '', city: 'Pune' }), undefined);
  const { fields, values, change } = screen.current();
  const name = await renderHook(() => useField(fields.name), undefined);
  const city = await renderHook(() => useField(fields.city), undefined);
  const drawn = () => [screen, name, city].map(({ answers }) => answers.length);
  const [before, [, write]] = [drawn(), name.current()];

  await name.settle(() => write('I'));
  assert.deepEqual(drawn(), [before[0], before[1]! + 1, before[2]]);
  await name.settle(() => change({ name: 'Ira' }));
  assert.deepEqual([name.current()[0], values()], ['Ira', { name: 'Ira', city: 'Pune' }]);
});
