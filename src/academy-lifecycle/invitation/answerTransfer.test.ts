import assert from 'node:assert/strict';
import { beforeEach, mock, test } from 'node:test';

import { authApi } from '@/core/api/authApi';
import { ApiError } from '@/core/api/client';

import { createDecline } from './answerTransfer';

const lost = new ApiError('No answer came.', 0);
const ended = new ApiError('This invitation has ended.', 410);
const key = { token: 'secret' };

const answers = (operation: 'declineOwnershipTransfer' | 'previewOwnershipTransfer', ...failures: ApiError[]) =>
  mock.method(authApi, operation, async () => {
    throw failures.shift() ?? ended;
  });

beforeEach(() => mock.restoreAll());

test('a second try to decline ends well when the answer to the first got lost', async () => {
  const decline = createDecline();
  answers('declineOwnershipTransfer', lost);
  answers('previewOwnershipTransfer', lost);
  await assert.rejects(decline(key), lost);
  assert.ok((await decline(key)).message);
});

test('an invitation that has been withdrawn meanwhile was not declined', async () => {
  answers('declineOwnershipTransfer');
  answers('previewOwnershipTransfer');
  await assert.rejects(createDecline()(key), ended);
});
