import assert from 'node:assert/strict';
import { test } from 'node:test';

import { applicationStatusOf, getSportMeta, getSubmissionId } from './applicationStatus';

test('an application says what it waits for, also in a state that is not known yet', () => {
  const cases: [...Parameters<typeof applicationStatusOf>, badge: string, edit: string | undefined][] = [
    [{ academyOnboardingStatus: 'draft' }, 'Location needed', 'Continue application'],
    [{ academyOnboardingStatus: 'draft', academyReviewSubmissionVersion: 3 }, 'Draft saved', 'Continue application'],
    [{ academyOnboardingStatus: 'pending_review' }, 'Pending', 'Review or edit application'],
    [{}, 'Pending', undefined],
    [{ academyOnboardingStatus: 'approved', academyStaffStatus: 'active' }, 'Approved', undefined],
    [{ academyOnboardingStatus: 'approved', academyStaffStatus: 'inactive' }, 'Access ended', undefined],
    [{ academyOnboardingStatus: 'rejected', academyOperationalStatus: 'closed' }, 'Closed', undefined],
  ];
  for (const [standing, badge, edit] of cases) {
    const shown = applicationStatusOf(standing);
    assert.deepEqual([shown.badge, shown.edit], [badge, edit]);
  }
});

test('an academy is named by its reference, and by one sport or all of them', () => {
  assert.equal(getSubmissionId('7c2e0000-aaaa-4bbb-8ccc-0000000000f9'), '#APP-7C2E-F9');
  assert.equal(getSportMeta('table-tennis').name, 'Table Tennis');
  assert.deepEqual(getSportMeta('football, table-tennis'), { name: 'Football, Table Tennis', icon: 'trophy-outline' });
  assert.equal(getSportMeta(undefined).name, 'Sport');
});
