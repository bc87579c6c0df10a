import assert from 'node:assert/strict';
import { test } from 'node:test';

import { applicationStatusOf, getSportMeta, getSubmissionId } from './applicationStatus';

test('an application says what it waits for, also in a state that is not known yet', () => {
  const cases: [...Parameters<typeof applicationStatusOf>, badge: string, edit: string | undefined][] = [
    ['draft', 0, 'Location needed', 'Continue application'],
    ['draft', 3, 'Draft saved', 'Continue application'],
    ['pending_review', 1, 'Pending', 'Review or edit application'],
    [undefined, 0, 'Pending', undefined],
    ['approved', 1, 'Approved', undefined],
  ];
  for (const [status, version, badge, edit] of cases) {
    const shown = applicationStatusOf(status, version);
    assert.deepEqual([shown.badge, shown.edit], [badge, edit]);
  }
});

test('an academy is named by its reference, and by one sport or all of them', () => {
  assert.equal(getSubmissionId('7c2e0000-aaaa-4bbb-8ccc-0000000000f9'), '#APP-7C2E-F9');
  assert.equal(getSportMeta('table-tennis').name, 'Table Tennis');
  assert.deepEqual(getSportMeta('football, table-tennis'), { name: 'Football, Table Tennis', icon: 'trophy-outline' });
  assert.equal(getSportMeta(undefined).name, 'Sport');
});
