/*
 * Carries the steps by which an invited person takes over a player's account: preview, proof of
 * email and phone, evidence of identity, and finally accepting or declining. No step relies on a
 * session; each request brings the token again and the domain function works from it. The routes
 * themselves keep no order between the steps. Accepting also passes on the login, if there is one.
 */
import { z } from 'zod';

import { type playerAccountClaimApi as client } from '@/core/api/playerAccountClaimApi';
import {
  acceptClaim,
  confirmPhoneCode,
  declineClaim,
  previewClaim,
  requestPhoneCode,
  submitEvidence,
  verifyClaimEmail,
} from '@backend/domain/accountTakeover';
import { type Answers, anyone } from '@backend/http/operation';

import { documentUpload, legalConsent, newPassword } from './fields';

/**
 * Shared by all seven bodies. When accepting, only the token, the password and the login reach
 * acceptClaim, so the consents and the confirmed adult identity are enforced by the schema alone.
 */
const token = z.string();

/** Whoever has the token of the invitation may do this, signed in or not. */
export const playerAccountClaimApi = {
  preview: anyone('POST /auth/player-account-claims/preview', { body: { token } }, ({ state, body }) =>
    previewClaim(state, body.token),
  ),
  verifyEmail: anyone('POST /auth/player-account-claims/verify-email', { body: { token } }, ({ state, body }) =>
    verifyClaimEmail(state, body.token),
  ),
  requestPhoneCode: anyone('POST /auth/player-account-claims/phone/request', { body: { token } }, ({ state, body }) =>
    requestPhoneCode(state, body.token),
  ),
  confirmPhoneCode: anyone(
    'POST /auth/player-account-claims/phone/confirm',
    { body: { token, code: z.string() } },
    ({ state, body }) => confirmPhoneCode(state, body.token, body.code),
  ),
  uploadEvidence: anyone(
    'POST /auth/player-account-claims/evidence',
    {
      body: {
        ...documentUpload,
        token,
        document_type: z.literal('government_id'),
        privacy_notice_version: legalConsent.privacy_notice_version,
      },
    },
    ({ state, body }) => submitEvidence(state, body.token, body),
  ),
  decline: anyone('POST /auth/player-account-claims/decline', { body: { token } }, ({ state, body }) =>
    declineClaim(state, body.token),
  ),
  accept: anyone(
    'POST /auth/player-account-claims/accept',
    { body: { ...legalConsent, token, password: newPassword, adult_identity_confirmed: z.literal(true) } },
    ({ state, login, body }) => acceptClaim(state, body.token, body.password, login),
  ),
} satisfies Answers<typeof client>;
