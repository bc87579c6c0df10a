/*
 * Checks which academy `submitAcademy` answers with: one found among the login's memberships, a
 * newly created one, or none. Each case replaces the three API calls, so nothing is sent. The
 * import for its side effects stands first so that it runs before the modules below are loaded.
 */
import '@/platform/testing/browserStorage';
import assert from 'node:assert/strict';
import { mock, test } from 'node:test';

import { academyApi } from '@/core/api/academyApi';
import { type AcademyMembership } from '@/core/api/records/staff';
import { staffApi } from '@/core/api/staffApi';
import { sessionOf } from '@/core/session/testing/sessions';

import { emptyForm } from './academyForm';
import { submitAcademy } from './submitAcademy';

/**
 * Each row holds the end of the test's name, the differences from an owner's draft, the expected
 * id, and the academy the session already has.
 */
const cases: [string, Partial<AcademyMembership>, expected?: string, academyId?: string][] = [
  ['whose answer was lost is changed, whatever its name', { academy_name: 'Valley' }, 'stored'],
  ['that was approved long ago stays', { onboarding_status: 'suspended' }, 'new'],
  ['of somebody else stays', { staff_role: 'coach' }, 'new'],
  ['that the login has had for long stays', {}, undefined, 'stored'],
];
for (const [what, differences, expected, academyId] of cases) {
  test(`an academy ${what}`, async () => {
    const stored = { academy_id: 'stored', staff_role: 'academy_owner', ...differences } as AcademyMembership;
    // Update and create answer alike except for the id `new`, so the id shows which path was
    // taken.
    const answer = { onboarding_status: 'draft' };
    mock.method(staffApi, 'listMyAcademies', async () => [stored]);
    mock.method(academyApi, 'update', async () => answer);
    mock.method(academyApi, 'create', async () => ({ ...answer, academy_id: 'new' }));
    const membership = await submitAcademy(
      { ...emptyForm, academyName: 'Hill Top' },
      sessionOf('academy_owner', { academyId }),
    );
    // A session that already has an academy gets undefined.
    assert.equal(membership?.academy_id, expected);
  });
}
