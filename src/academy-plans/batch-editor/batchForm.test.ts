import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type Batch } from '@/core/api/records/batch';

import { batchFormOf, type BatchForm, createBatchMerge, toBatchBody } from './batchForm';

const formWith = (schedule_summary: string) =>
  batchFormOf({ name: 'Sunrise', schedule_summary, attendance_mode: 'open', is_active: true } as Batch, ['Football']);

test('what two managers have changed of a schedule holds for both', () => {
  const shown = formWith('Mon, Wed • 17:00 - 18:00');
  const cases: [newest: string, changes: Partial<BatchForm>, saved: string][] = [
    ['Mon, Wed • 18:00 - 19:30', { days: ['Wed', 'Mon', 'Fri'] }, 'Mon, Wed, Fri • 18:00 - 19:30'],
    ['Mon, Sun • 17:00 - 18:00', { end: '19:00' }, 'Mon, Sun • 17:00 - 19:00'],
    ['Mon, Sun • 17:00 - 18:00', { days: ['Mon', 'Wed', 'Fri'] }, 'Mon, Fri, Sun • 17:00 - 18:00'],
    ['Mon, Wed • 20:00 - 21:00', { end: '19:00' }, 'Mon, Wed • 17:00 - 19:00'],
    ['Mon • 17:00 - 18:00', { days: ['Wed'] }, 'Wed • 17:00 - 18:00'],
  ];
  for (const [newest, changes, saved] of cases) {
    const merged = createBatchMerge()(formWith(newest), shown, { ...shown, ...changes });
    assert.equal(toBatchBody(merged).schedule_summary, saved);
  }
});
