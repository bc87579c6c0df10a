/*
 * Runs canAccept over a table of cases, each laid over a base that would be accepted. A case that
 * expects false changes one thing, so a failure points at the rule that broke.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type AccountClaimPreview } from '@/core/api/records/accountClaim';

import { type Access, canAccept } from './claimRules';

/**
 * The cast lets the object leave out the fields of a preview that canAccept doesn't read.
 */
const preview = {
  status: 'pending_acceptance',
  email_verified: true,
  phone_verified: true,
  has_existing_account: false,
} as AccountClaimPreview;
/**
 * Eight characters, the shortest password that passes; 'seven c' below is one short.
 */
const access: Access = { password: 'eight ch', confirmation: 'eight ch', isAdult: true, hasConsented: true };

test('an invitation is accepted with both contacts, a password, both ticks, and the account that there is', () => {
  // The last two values are isSignedIn and the expected answer. The confirmation with a space at
  // its end shows that passwords are compared untrimmed.
  const cases: [Partial<AccountClaimPreview>, Partial<Access>, boolean, boolean][] = [
    [{}, {}, false, true],
    [{ phone_verified: false }, {}, true, false],
    [{ status: 'under_review' }, {}, true, false],
    [{}, { confirmation: 'eight ch ' }, true, false],
    [{}, { password: 'seven c', confirmation: 'seven c' }, true, false],
    [{}, { isAdult: false }, true, false],
    [{}, { hasConsented: false }, true, false],
    [{ has_existing_account: true }, {}, false, false],
    [{ has_existing_account: true }, {}, true, true],
  ];
  for (const [claim, entered, isSignedIn, expected] of cases) {
    const answer = canAccept({ ...preview, ...claim }, { ...access, ...entered }, isSignedIn);
    assert.equal(answer, expected, JSON.stringify([claim, entered, isSignedIn]));
  }
});
