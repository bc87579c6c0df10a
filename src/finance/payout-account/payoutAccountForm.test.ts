/*
 * Checks the rules of the payout account form without rendering it. The first test varies one
 * acceptable form to provoke each complaint and then looks at what is sent; the second covers an
 * account whose stored number is kept or can no longer be kept.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type PayoutAccount } from '@/core/api/records/payoutAccount';

import {
  payoutAccountComplaint,
  type PayoutAccountForm,
  payoutAccountFormOf,
  payoutAccountSubmission,
} from './payoutAccountForm';

const proof = { uri: 'file:cheque.jpg', fileName: 'cheque.jpg', contentType: 'image/jpeg', base64: 'AAAA' };
/**
 * Acceptable although untidy. Without space and hyphen the first number is 402200118765, which has
 * 12 digits and equals the second; the IFSC is valid once it is in capitals. Starting from null
 * makes entersNumber true, so the number is checked.
 */
const entered: PayoutAccountForm = {
  ...payoutAccountFormOf(null),
  holderName: ' Arjun Deshmukh ',
  number: '4022 0011-8765',
  numberAgain: '402200118765',
  ifsc: 'decn0004022',
  bankName: ' ',
  proof,
  isDeclared: true,
};

test('a payout account is complained about in order, and sent without what people write between digits', () => {
  // Some rows break two rules and expect the complaint that comes first, such as the holder name
  // before the number. "1234 5678" has 8 digits and the repeated 1 has 19, each one outside the
  // range. "DECN1004022" fails because its fifth character is not a zero.
  const complaints: [changes: Partial<PayoutAccountForm>, complaint: RegExp][] = [
    [{ holderName: ' A ', number: '1' }, /holder name/],
    [{ number: '1234 5678' }, /9 to 18 digits/],
    [{ number: '1'.repeat(19) }, /9 to 18 digits/],
    [{ numberAgain: '402200118766', ifsc: '' }, /do not match/],
    [{ ifsc: 'DECN1004022' }, /IFSC/],
    [{ proof: undefined, isDeclared: false }, /Upload/],
    [{ isDeclared: false }, /Confirm/],
  ];
  for (const [changes, complaint] of complaints) {
    assert.match(payoutAccountComplaint({ ...entered, ...changes }) ?? '', complaint);
  }
  assert.equal(payoutAccountComplaint(entered), undefined);
  const { account_number, account_number_confirmation, bank_name, ifsc_code } = payoutAccountSubmission(entered);
  // The blank bank name is sent as null, and both numbers go out as bare digits.
  assert.deepEqual(
    [account_number, account_number_confirmation, bank_name, ifsc_code],
    ['402200118765', '402200118765', null, 'DECN0004022'],
  );
});

test('a stored number that is kept is neither checked nor sent', () => {
  const stored: PayoutAccount = {
    id: 'b-1',
    status: 'rejected',
    verified_at: null,
    account_holder_name: 'Arjun Deshmukh',
    masked_account_number: '•••• 8765',
    ifsc_code: 'DECN0004022',
    bank_name: null,
    account_type: 'current',
    verification_document_type: 'cancelled_cheque',
    verification_document_name: 'cheque.jpg',
    verification_document_url: '/media/cheque.jpg',
    rejection_reason: null,
  };
  // A stored account never supplies the proof or the declaration, so they are added here to leave
  // the number as the only thing in question.
  const form = { ...payoutAccountFormOf(stored), proof, isDeclared: true };
  assert.equal(payoutAccountComplaint(form), undefined);
  // The key itself has to be absent, not merely undefined.
  assert.ok(!('account_number' in payoutAccountSubmission(form)));
  // After a handover it is the last owner's.
  const left = payoutAccountFormOf({ ...stored, verification_document_url: null });
  // Without the address of a proof, entersNumber becomes true, and the form then demands a number
  // although a masked one is still stored.
  assert.match(payoutAccountComplaint({ ...left, proof, isDeclared: true }) ?? '', /9 to 18 digits/);
});
