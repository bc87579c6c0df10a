import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type SupportMessage } from '@/core/api/records/support';

import { attachmentFileName, shouldGroupWithPrevious } from './conversation';

test('messages of one author stand together for five minutes', () => {
  const message: SupportMessage = {
    id: 'm',
    author_kind: 'support',
    author_name: 'Asha',
    body: '',
    created_at: '2026-03-05T10:05:00.000Z',
  };
  const after = (previous: Partial<SupportMessage>) =>
    shouldGroupWithPrevious(message, { ...message, created_at: '2026-03-05T10:00:00.000Z', ...previous });
  assert.equal(after({}), true);
  assert.equal(after({ created_at: '2026-03-05T09:59:59.999Z' }), false);
  assert.equal(after({ created_at: '2026-03-05T10:05:00.001Z' }), false);
  assert.equal(after({ author_kind: 'requester' }), false);
  assert.equal(after({ author_name: 'Ravi' }), false);
  assert.equal(shouldGroupWithPrevious(message), false);
});

test('an image opens under its own name', () => {
  for (const [name, expected] of [
    ['receipt.final.jpg', 'receipt.final.webp'],
    ['receipt', 'receipt.webp'],
    ['.jpg', 'support-image.webp'],
    ['a.b/c', 'a.b/c.webp'],
  ] as const) {
    assert.equal(attachmentFileName(name), expected);
  }
});
