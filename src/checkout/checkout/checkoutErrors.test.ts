/*
 * Runs a table of backend errors through both functions of checkoutErrors and compares the
 * sentence and the plan filter that come out. The rows cover conflicts with status 409, plans and
 * players that are not found, refused logins and profiles, and a payment that was taken.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { ApiError } from '@/core/api/client';
import { type PlayerProfile } from '@/core/api/records/player';
import { PaymentTakenError, standings } from '@/payments/takenPayments';

import { getCheckoutConflictFilter, getCheckoutErrorMessage } from './checkoutErrors';

const aarav = { full_name: 'Aarav Iyer', is_self: false } as PlayerProfile;
/**
 * Differs from aarav in is_self alone, so the sentence has to say "You" although the profile has a
 * full name.
 */
const self = { ...aarav, is_self: true };

test('a refusal becomes a sentence about the player, and leads to the plan in the way', () => {
  const pending = 'Aarav Iyer already has a pending Football checkout at this academy. Resume it from My Plans.';
  const cases: [ApiError, string, string?, PlayerProfile?][] = [
    [new ApiError('An active or pending plan exists.', 409), pending, 'pending'],
    [new ApiError('A Cash Payment Request is open.', 409), pending, 'pending'],
    [
      new ApiError('There is an active plan.', 409),
      'You already have an active Football plan at this academy.',
      'active',
      self,
    ],
    [new ApiError('No batch trains.', 409), 'No batch trains.'],
    [
      new ApiError('This is no active plan.', 404),
      'This plan is no longer available. Please choose another active plan from the academy.',
    ],
    [new ApiError('No such player.', 404), 'No such player.'],
    [new ApiError('Expired.', 401), 'Your login session has expired. Please log in again before checkout.'],
    [new ApiError('Forbidden.', 403), 'This player profile is not available for your account.'],
    [new PaymentTakenError('refused', 'No.', { status: 403 }), `No. ${standings.refused}`],
  ];
  // A row without a filter expects undefined from getCheckoutConflictFilter, and a row without a
  // player falls back to aarav. Only the "active" row passes self.
  for (const [error, message, filter, player = aarav] of cases) {
    assert.equal(getCheckoutErrorMessage(error, player, 'Football'), message);
    assert.equal(getCheckoutConflictFilter(error), filter);
  }
});
