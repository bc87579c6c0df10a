import '@/platform/testing/browserStorage';
import assert from 'node:assert/strict';
import { mock, test } from 'node:test';

import { academyApi } from '@/core/api/academyApi';
import { type AcademyMembership } from '@/core/api/records/staff';
import { staffApi } from '@/core/api/staffApi';

import { emptyForm } from './academyForm';
import { submitAcademy } from './submitAcademy';

const cases: [string, Partial<AcademyMembership>, string][] = [
  ['whose answer was lost is changed, whatever its name', { academy_name: 'Valley' }, 'stored'],
  ['of somebody else stays', { staff_role: 'coach' }, 'new'],
];
for (const [what, differences, expected] of cases) {
  test(`an academy ${what}`, async () => {
    const stored = { academy_id: 'stored', staff_role: 'academy_owner', ...differences } as AcademyMembership;
    const answer = { onboarding_status: 'draft' };
    mock.method(staffApi, 'listMyAcademies', async () => [stored]);
    mock.method(academyApi, 'update', async () => answer);
    mock.method(academyApi, 'create', async () => ({ ...answer, academy_id: 'new' }));
    assert.equal((await submitAcademy({ ...emptyForm, academyName: 'Hill Top' }, 'token')).academy_id, expected);
  });
}
