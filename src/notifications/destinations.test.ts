/*
 * Runs notifications through resolveNotificationDestination for both editions and compares the
 * address that comes out. The table covers addresses built from ids, links that are passed on, and
 * those that end in the inbox; the last test covers addresses that depend on rights. No session is
 * involved.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type NotificationSubject, resolveNotificationDestination } from './destinations';

/**
 * Leaves out the player, the enrollment and the related status unless a case gives them, as the
 * type allows.
 */
const subject = (type: string, fields: Partial<NotificationSubject> = {}): NotificationSubject => ({
  notification_type: type,
  action_url: null,
  academy_id: null,
  related_entity_type: null,
  related_entity_id: null,
  ...fields,
});
/**
 * The id contains a slash so that its encoding shows: "x/1" has to come out as "x%2F1". The link's
 * token does not appear in the expected addresses, because they are built anew from the id.
 */
const transfer = (status: string | undefined, action_url = '/ownership-transfer?token=t') =>
  subject('staff_access_update', {
    related_entity_type: 'academy_ownership_transfer',
    related_entity_id: 'x/1',
    related_entity_status: status,
    action_url,
  });
/**
 * This type has no rule of its own and no related entity, so the link alone decides.
 */
const link = (action_url: string) => subject('announcement', { action_url });
/**
 * Stands in when a notification names no player; its ampersand must become "%26" or it would split
 * the query.
 */
const options = { fallbackPlayerId: 'me&1' };

// A partner's attendance notification with both ids still ends in the inbox, because "/history" is
// not listed for that edition. "/tournament-review" fails as the listed entry is "/tournament/"
// with its slash. The two partner addresses about payments and payouts are listed by the prefix
// "/partner-" but withheld, since these options grant no rights; the query behind the first makes
// no difference.
for (const [edition, notification, destination] of [
  ['player', subject('attendance_marked', { enrollment_id: 'e' }), '/history?playerId=me%261&enrollmentId=e'],
  ['player', subject('attendance_marked'), '/notifications'],
  ['partner', subject('attendance_marked', { enrollment_id: 'e', player_id: 'p' }), '/notifications'],
  [
    'player',
    subject('enrollment_active', { action_url: '/my-plan?enrollmentId=e%2F1&playerId=p#end' }),
    '/plan-details?playerId=p&enrollmentId=e%2F1',
  ],
  ['player', subject('enrollment_active', { action_url: '/my-plan' }), '/my-plan'],
  [
    'player',
    subject('payment_failed', { related_entity_type: 'enrollment', related_entity_id: 'e', player_id: 'p' }),
    '/plan-details?playerId=p&enrollmentId=e',
  ],
  ['player', subject('account_handover_update', { player_id: 'p' }), '/player-account-handover?playerId=p'],
  ['player', subject('account_handover_update'), '/notifications'],
  [
    'player',
    subject('attendance_correction_update', {
      related_entity_type: 'attendance_correction_request',
      related_entity_id: 'r',
    }),
    '/correction-request-detail?requestId=r',
  ],
  [
    'partner',
    subject('attendance_correction_submitted', {
      related_entity_type: 'attendance_correction_request',
      related_entity_id: 'r',
    }),
    '/partner-correction-detail?requestId=r',
  ],
  [
    'partner',
    subject('academy_closure_update', {
      related_entity_type: 'academy_closure_request',
      related_entity_id: 'r',
      academy_id: 'a',
    }),
    '/academy-closure?academyId=a&closureRequestId=r',
  ],
  ['partner', transfer('pending'), '/ownership-transfer?transferId=x%2F1'],
  ['partner', transfer('accepted'), '/ownership-transfer-record?transferId=x%2F1'],
  ['partner', transfer(undefined), '/ownership-transfer-record?transferId=x%2F1'],
  ['player', transfer('pending'), '/notifications'],
  ['player', link('/tournament/t?from=/x#y'), '/tournament/t?from=/x#y'],
  ['player', link('/tournament-review'), '/notifications'],
  ['player', link('/(player)/my-plan'), '/notifications'],
  ['partner', link('/coach-roster'), '/coach-roster'],
  ['partner', link('/partner-payments?from=/x'), '/notifications'],
  ['partner', link('/partner-payout-account'), '/notifications'],
  ['player', link('//elsewhere.example/tournament/t'), '/notifications'],
  ['player', link('https://elsewhere.example/tournament/t'), '/notifications'],
] as const) {
  const { notification_type, action_url } = notification;
  // Each row becomes a test of its own, so one failure doesn't hide the others and its name tells
  // the case.
  test(`${edition}: ${notification_type} ${action_url ?? ''} opens ${destination}`, () => {
    assert.equal(resolveNotificationDestination(notification, edition, options), destination);
  });
}

test('payments open with the right to see them', () => {
  // The counterpart to the withheld rows in the table: the same kind of link passes unchanged once
  // the rights are given.
  const rights = { canViewFinance: true, canManagePayoutAccount: true };
  for (const address of ['/partner-payments', '/partner-cash-requests', '/partner-payout-account']) {
    assert.equal(resolveNotificationDestination(link(address), 'partner', rights), address);
  }
});
