import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type Batch } from '@/core/api/records/batch';
import { type EnrollmentSummary } from '@/core/api/records/playerHistory';

import { type CorrectionEntries, readCorrection } from './correctionEntries';

const complete: CorrectionEntries = {
  issue: 'attendance_not_marked',
  day: '2026-03-04',
  batchName: 'Evening',
  description: ' I was there. ',
};
const enrollment = { enrollment_id: 'e' } as EnrollmentSummary;
const batches = [
  { id: 'a', name: 'Morning' },
  { id: 'b', name: 'Evening' },
  { id: 'c', name: 'Evening' },
] as Batch[];

test('a correction is sent when it is complete, for the first batch of that name', () => {
  assert.deepEqual(readCorrection(complete, 'p', enrollment, batches), {
    player_id: 'p',
    enrollment_id: 'e',
    batch_id: 'b',
    session_date: '2026-03-04',
    issue_category: 'attendance_not_marked',
    description: 'I was there.',
  });
  const complaintOf = (entries: CorrectionEntries, plan: EnrollmentSummary | undefined, offered: Batch[]) => {
    const complaint = readCorrection(entries, 'p', plan, offered);
    return typeof complaint === 'string' ? complaint : '';
  };
  for (const missing of [{ issue: undefined }, { day: '' }, { batchName: undefined }, { description: '  ' }]) {
    assert.match(complaintOf({ ...complete, ...missing }, enrollment, batches), /complete all fields/);
  }
  assert.match(complaintOf(complete, undefined, batches), /could not be identified/);
  assert.match(complaintOf(complete, enrollment, []), /available academy batch/);
});
