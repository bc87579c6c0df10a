import assert from 'node:assert/strict';
import { test } from 'node:test';

import { closureComplaint, type ClosureForm, closureRequestOf } from './closureForm';

const preview = { academy_name: 'Monsoon Football', can_request: true, request_blockers: [], blocker_counts: {} };
const form: ClosureForm = {
  reason: ' The turf is sold. ',
  lastServiceDate: '2026-03-05',
  name: ' monsoon FOOTBALL ',
  password: '        ',
};

test('a closure is confirmed by the name of the academy, in whatever letters, and by a password as it is typed', () => {
  const complaints: [form: Partial<ClosureForm>, preview: Partial<typeof preview>, complaint: RegExp | undefined][] = [
    [{}, {}, undefined],
    [{ reason: '   abc   ' }, {}, /Explain/],
    [{ lastServiceDate: '' }, {}, /last service date/],
    [{ name: 'Monsoon' }, {}, /^Type Monsoon Football to confirm/],
    [{ name: '' }, { academy_name: '' }, /^Type the academy name/],
    [{ password: '1234567' }, {}, /password/],
    [{}, { can_request: false }, /cannot start closure yet/],
  ];
  for (const [entered, known, complaint] of complaints) {
    const actual = closureComplaint({ ...form, ...entered }, { ...preview, ...known });
    if (complaint) assert.match(actual ?? '', complaint);
    else assert.equal(actual, undefined);
  }
  const { confirmation_name, current_password, reason } = closureRequestOf(form);
  assert.deepEqual(
    [confirmation_name, current_password, reason],
    ['monsoon FOOTBALL', '        ', 'The turf is sold.'],
  );
});
