import assert from 'node:assert/strict';
import { test } from 'node:test';

import { formatReceiptId } from '@/payments/paymentIds';

import { buildReceiptHtml } from './receiptDocument';

const details = {
  planName: 'Evening <b>12</b>',
  academyName: 'Smash & Sons\' "Court"',
  amount: { gross_amount_minor: 15_000_050, currency_code: 'INR' },
  gatewayRef: 'pay_Qx7LmT2vB9kZ4a',
  date: '05 Mar 2026',
  method: 'Razorpay',
  playerName: '   ',
};

/** What the page shows, word by word. */
const textOf = (html: string) =>
  html
    .replace(/.*<body>/s, '')
    .replaceAll(/<[^>]+>/g, ' ')
    .replaceAll(/\s+/g, ' ');

test('a receipt says what was paid, and shows markup in a name as text', () => {
  const text = textOf(buildReceiptHtml(details));
  const expected = [
    'Receipt for Kevrando player',
    'Receipt number KV-2VB9KZ4A Issued 05 Mar 2026',
    'Evening &lt;b&gt;12&lt;/b&gt; Smash &amp; Sons&#039; &quot;Court&quot; 1 INR 1,50,000.50',
    'Payment reference pay_Qx7LmT2vB9kZ4a Enrollment reference Not available',
  ];
  for (const part of expected) assert.ok(text.includes(part), `${part}\n${text}`);
});

test('a receipt is in the currency of its payment', () => {
  for (const [currency_code, amount] of [
    [null, 'INR 2,500.00'],
    ['usd', 'USD 2,500.00'],
    ['X?', 'X? 2,500.00'],
  ]) {
    const html = buildReceiptHtml({ ...details, amount: { gross_amount_minor: 250_000, currency_code } });
    assert.ok(textOf(html).includes(`Total paid ${amount}`));
  }
});

test('a receipt number is short, and stays what it is', () => {
  const numbers = {
    '3b1f6d1e-8a52-4d29-9f67-1c9c9d0b7a51': 'KV-9D0B7A51',
    'mock-pay-3b1f6d1e8a52': 'KV-3B1F6D1E8A52',
    pay_ab12: 'KV-PAY_AB12',
    'KV-PENDING': 'KV-PENDING',
  };
  for (const [reference, number] of Object.entries(numbers)) assert.equal(formatReceiptId(reference), number);
});
