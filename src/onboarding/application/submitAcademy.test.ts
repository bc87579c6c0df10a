import '@/platform/testing/browserStorage';
import assert from 'node:assert/strict';
import { mock, test } from 'node:test';

import { academyApi } from '@/core/api/academyApi';
import { type AcademyMembership } from '@/core/api/records/staff';
import { staffApi } from '@/core/api/staffApi';

import { emptyForm } from './academyForm';
import { submitAcademy } from './submitAcademy';

const stored = {
  academy_id: 'stored',
  academy_name: 'Hill Top',
  staff_role: 'academy_owner',
  onboarding_status: 'pending_review',
} as AcademyMembership;

const cases: [string, Partial<AcademyMembership>, string][] = [
  ['whose answer was lost is changed', {}, 'stored'],
  ['under a name that was tried before is changed', { academy_name: 'Hill' }, 'stored'],
  ['of another name stays', { academy_name: 'Valley' }, 'new'],
  ['of somebody else stays', { staff_role: 'coach' }, 'new'],
  ['that is approved stays', { onboarding_status: 'approved' }, 'new'],
  ['that the owner was working in stays', { academy_id: 'former' }, 'new'],
];
for (const [what, differences, expected] of cases) {
  test(`an academy ${what}`, async () => {
    const answer = { onboarding_status: 'draft' };
    mock.method(staffApi, 'listMyAcademies', async () => [{ ...stored, ...differences }]);
    mock.method(academyApi, 'update', async () => answer);
    mock.method(academyApi, 'create', async () => ({ ...answer, academy_id: 'new' }));
    const form = { ...emptyForm, academyName: 'Hill Top ' };
    assert.equal((await submitAcademy(form, 'token', ['Hill'], 'former')).academy_id, expected);
  });
}
