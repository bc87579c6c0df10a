import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type StaffMember } from '@/core/api/records/staff';
import { parseAcademySportIds } from '@/staff/shared/academySports';

import { type AssignmentForm, assignmentFormOf, createAssignmentMerge } from './assignment';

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

test('a coach keeps a sport that the academy offers, however either is written', () => {
  const coach = { staff_role: 'coach', assigned_sports: ['table_tennis', 'tennis'] } as unknown as StaffMember;
  const offered = parseAcademySportIds('Football & Cricket/Table_Tennis');
  assert.deepEqual(assignmentFormOf(coach, [], offered).sports, ['table-tennis']);
});
