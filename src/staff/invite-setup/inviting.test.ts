import assert from 'node:assert/strict';
import { test } from 'node:test';

import { ApiError } from '@/core/api/client';
import { type NewStaffMember, type StaffMember } from '@/core/api/records/staff';
import { staffApi } from '@/core/api/staffApi';

import { createInviting } from './inviting';

type Api = Parameters<typeof createInviting>[2];

const lost = new ApiError('Nobody answers.', 0);
const taken = new ApiError('Somebody has this number.', 409);
const ravi = { full_name: 'Ravi', email: null, phone: '+919812345678' } as unknown as NewStaffMember;

/** An academy with drafts, at which the answer to the first addition gets lost. */
function academyWith(staff: Partial<StaffMember>[], changes: Partial<Api> = {}) {
  const removed: string[] = [];
  let tries = 0;
  const api = {
    ...staffApi,
    listStaff: async () => staff as StaffMember[],
    createStaff: async () => {
      tries += 1;
      if (tries < 3) throw [lost, taken][tries - 1];
      return { id: 'new' } as StaffMember;
    },
    removePendingStaff: async (_academy: string, id: string) => {
      removed.push(id);
      return { message: '' };
    },
    ...changes,
  } as Api;
  return { removed, inviting: createInviting('a', undefined, api) };
}

const draft = { status: 'pending', has_active_invite: false } as const;

test('another try takes the place of the own draft, and of nobody else’s', async () => {
  const { removed, inviting } = academyWith([
    { ...draft, id: 'somebody', email: null, phone: '+919800000001' },
    { ...draft, id: 'ravi', email: null, phone: ravi.phone },
  ]);
  await assert.rejects(inviting.add(ravi, 'token'), lost);
  assert.equal((await inviting.add(ravi, 'token')).id, 'new');
  assert.deepEqual(removed, ['ravi']);
});

test('who may not take back what a lost try has made hears who may', async () => {
  const refuse = () => Promise.reject(new ApiError('Not yours.', 403));
  const { inviting } = academyWith([{ ...draft, id: 'ravi', phone: ravi.phone }], { removePendingStaff: refuse });
  await assert.rejects(inviting.add(ravi, 'token'), lost);
  await assert.rejects(inviting.add(ravi, 'token'), /Ask the academy’s owner/);
});
