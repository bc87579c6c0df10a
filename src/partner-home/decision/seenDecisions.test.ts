import '@/platform/testing/browserStorage';
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { hasSeenAcademyDecision, markAcademyDecisionSeen } from './seenDecisions';

test('the device remembers each decision by itself, under the same key as ever', async () => {
  await markAcademyDecisionSeen('a', 'approved', '2026-03-14T09:30:00+05:30');
  const key = 'kevrando.partner.academy-decision.a.approved.2026-03-14T09-30-00-05-30';
  assert.equal(localStorage.getItem(key), 'seen');
  assert.equal(await hasSeenAcademyDecision('a', 'approved', '2026-03-14T09:30:00+05:30'), true);
  assert.equal(await hasSeenAcademyDecision('a', 'rejected', '2026-03-14T09:30:00+05:30'), false);
  assert.equal(await hasSeenAcademyDecision('a', 'approved', '2026-03-15T09:30:00+05:30'), false);
});
