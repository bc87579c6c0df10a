/*
 * Lets staff read an academy's payout account and submit a new version of it, with the form
 * checked before submitAccount receives it.
 */
import { z } from 'zod';

import { type payoutAccountApi as client } from '@/core/api/payoutAccountApi';
import { publicAccount, submitAccount } from '@backend/domain/payoutAccounts';
import { type Answers, staffWith } from '@backend/http/operation';

import { filledText, imageUpload } from './fields';

/**
 * Anchored at both ends, so spaces or dashes fail: 123456789 passes with nine digits, 12345678
 * does not.
 */
const accountNumber = z.string().regex(/^\d{9,18}$/, 'Enter a bank account number of 9 to 18 digits.');

/**
 * Reading names two permissions, writing only manage_payout_account. The account number and its
 * confirmation may both be left out, and the schema does not compare them; submitAccount receives
 * whatever was sent. An IFSC code such as ABCD0123456 passes, but not in lower case.
 */
export const payoutAccountApi = {
  get: staffWith('view_revenue_payments', 'manage_payout_account')(
    'GET /academies/:academyId/payout-account',
    {},
    ({ state, academy }) => publicAccount(state, academy.id),
  ),
  upsert: staffWith('manage_payout_account')(
    'PUT /academies/:academyId/payout-account',
    {
      body: {
        account_holder_name: filledText('Enter the name of the account holder.'),
        account_number: accountNumber.optional(),
        account_number_confirmation: accountNumber.optional(),
        ifsc_code: z.string().regex(/^[A-Z]{4}0[A-Z\d]{6}$/, 'Enter a valid 11-character IFSC code.'),
        bank_name: z.string().nullable(),
        account_type: z.enum(['savings', 'current']),
        verification_document_type: z.enum(['cancelled_cheque', 'bank_statement']),
        verification_document_name: imageUpload.file_name,
        verification_document_content_type: imageUpload.content_type,
        verification_document_base64: imageUpload.image_base64,
        declaration_accepted: z.literal(true),
      },
    },
    ({ state, academy, body }) => submitAccount(state, academy, body),
  ),
} satisfies Answers<typeof client>;
