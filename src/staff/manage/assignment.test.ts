import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type AssignmentForm, createAssignmentMerge } from './assignment';

test('two managers give one coach different sports and batches, and both count', () => {
  const opened: AssignmentForm = { role: 'coach', permissions: {}, sports: ['football'], batchIds: ['a', 'b'] };
  const theirs: AssignmentForm = { ...opened, sports: ['football', 'cricket'], batchIds: ['b'] };
  const mine: AssignmentForm = { ...opened, sports: ['tennis'], batchIds: ['a', 'b', 'c'] };
  const { sports, batchIds } = createAssignmentMerge()(theirs, opened, mine);
  assert.deepEqual(
    [sports.sort(), batchIds.sort()],
    [
      ['cricket', 'tennis'],
      ['b', 'c'],
    ],
  );
});
