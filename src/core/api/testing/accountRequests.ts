/*
 * Lists the requests expected from authApi and playerAccountClaimApi, from sign-in and profile
 * changes to staff invites, ownership transfers and player account claims. Each row pairs a call
 * that has not yet run with its method, URL, body and time-out. Many of these operations take
 * plain positional arguments and give them field names, so the expected body is often written out
 * in full. Whether a row passes accessToken matters as much as its body: sends looks for it among
 * the arguments and expects no token where it is absent.
 */
import { authApi } from '@/core/api/authApi';
import { playerAccountClaimApi } from '@/core/api/playerAccountClaimApi';
import { type LegalConsent, type RegistrationRequest } from '@/core/api/records/account';
import { type CoachExperience } from '@/core/api/records/coachProfile';

import { accessToken, sends } from './expectedRequest';

/**
 * Registration sends it as email, while login and the password reset request send it as
 * identifier.
 */
const email = 'asha@example.com';
const phone = '+919876543210';
/**
 * Goes out under three names: password for signing up, logging in or accepting, current_password
 * to confirm a change to an existing account, and new_password at the end of a reset.
 */
const password = 'secret-1';
const photo = { file_name: 'me.jpg', content_type: 'image/jpeg', image_base64: 'AAAA' };
/**
 * Spread into two larger bodies: beside the certificate fields for a coach, and beside the token
 * and document type as evidence for a claim.
 */
const scan = { file_name: 'scan.jpg', content_type: 'image/jpeg', file_base64: 'AAAA' };
/**
 * Shared by registration, staff activation, transfer activation and claim acceptance. The evidence
 * row writes its privacy version as a literal of its own, so an edit here does not reach it.
 */
const consent: LegalConsent = {
  terms_accepted: true,
  terms_version: '2026-08-14',
  privacy_notice_version: '2026-08-14',
};
/**
 * No call passes these flags. The rows that activate or accept an ownership transfer expect the
 * operation to add all three itself, even for acceptance by id, where they are the whole body. The
 * rows that decline expect none of them.
 */
const declarations = {
  is_at_least_18: true,
  owner_declaration_accepted: true,
  payout_reverification_acknowledged: true,
};

const registration: RegistrationRequest = {
  ...consent,
  full_name: 'Asha Rao',
  email,
  phone,
  password,
  primary_role: 'player',
};

/**
 * Uses null for a missing single value and [] for an empty list. The same object is the expected
 * body, so neither may be dropped or turned into the other.
 */
const coachProfile = {
  city: 'Pune',
  languages: ['Marathi'],
  title: null,
  primary_sport: 'Table Tennis',
  sports: ['Table Tennis'],
  age_groups: [],
  skill_levels: [],
  bio: null,
  philosophy: null,
  certifications: [],
  education: null,
  first_aid_certified: true,
  previous_clubs: null,
  achievements: null,
};

/**
 * Holds no file. The upload row adds the scan to it, while the PATCH row sends it alone and names
 * the certificate in the path.
 */
const certificate = { name: 'Level 1', issuer: null, issued_at: 'Mar 2024' };

/**
 * The type leaves out id because a new entry has none yet, and an update carries it in the path:
 * 'e/1' becomes e%2F1. An ongoing job has is_current true and end_date null.
 */
const experience: Omit<CoachExperience, 'id'> = {
  experience_type: 'independent',
  title: 'Coach',
  organization: null,
  location: null,
  start_date: 'Jan 2020',
  end_date: null,
  is_current: true,
  description: null,
};

/**
 * Names the claim in the body of each playerAccountClaimApi row. Its value differs from
 * accessToken, so sends does not mistake it for the caller's access token.
 */
const token = 'handover';
/**
 * The calls pass the token, password and consent; accept must add adult_identity_confirmed itself.
 * Both accept rows expect this same body, as a signed-in caller changes only the access token that
 * goes with it.
 */
const acceptance = { token, password, adult_identity_confirmed: true, ...consent };

/**
 * Two rows leave the default time-out of 30 seconds: refresh has 10 and the evidence upload 60.
 * Some values come from the operation and not from the caller, such as the confirmation 'DELETE'
 * for deleting an account and the document type 'government_id' for evidence. The academy filter
 * of listOwnershipTransfers is encoded with %20 for a space, so 'a 1' gives a%201 and not a+1.
 */
export const accountRequests = [
  sends(authApi.me, [accessToken], 'GET /auth/me'),
  sends(authApi.updateMe, [{ full_name: 'Asha' }, accessToken], 'PATCH /auth/me', { full_name: 'Asha' }),
  sends(authApi.becomeCoach, [accessToken], 'POST /auth/me/become-coach'),
  sends(authApi.getDeletionPreview, [accessToken], 'GET /auth/me/deletion-preview'),
  sends(authApi.deleteAccount, [password, accessToken], 'DELETE /auth/me', {
    current_password: password,
    confirmation: 'DELETE',
  }),
  sends(authApi.updatePhone, [phone, password, accessToken], 'PATCH /auth/me/phone', {
    phone,
    current_password: password,
  }),
  sends(authApi.requestContactChange, ['email', email, password, accessToken], 'POST /auth/contact-change/request', {
    contact_type: 'email',
    value: email,
    current_password: password,
  }),
  sends(authApi.confirmContactChange, ['r-1', '123456', accessToken], 'POST /auth/contact-change/confirm', {
    request_id: 'r-1',
    code: '123456',
  }),
  sends(authApi.uploadProfileImage, [photo, accessToken], 'POST /auth/profile-image', photo),
  sends(authApi.deleteProfileImage, [accessToken], 'DELETE /auth/profile-image'),

  sends(authApi.updateCoachProfile, [coachProfile, accessToken], 'PATCH /auth/coach-profile', coachProfile),
  sends(
    authApi.uploadCoachCertificateDocument,
    [{ ...certificate, ...scan }, accessToken],
    'POST /auth/coach-certificate-document',
    { ...certificate, ...scan },
  ),
  sends(
    authApi.updateCoachCertificate,
    ['c/1', certificate, accessToken],
    'PATCH /auth/coach-certificates/c%2F1',
    certificate,
  ),
  sends(authApi.createCoachExperience, [experience, accessToken], 'POST /auth/coach-experiences', experience),
  sends(
    authApi.updateCoachExperience,
    ['e/1', experience, accessToken],
    'PATCH /auth/coach-experiences/e%2F1',
    experience,
  ),
  sends(authApi.deleteCoachExperience, ['e/1', accessToken], 'DELETE /auth/coach-experiences/e%2F1'),

  sends(authApi.register, [registration], 'POST /auth/register', registration),
  sends(authApi.login, [email, password], 'POST /auth/login', { identifier: email, password }),
  sends(authApi.requestPasswordReset, [email], 'POST /auth/password-reset/request', { identifier: email }),
  sends(authApi.verifyPasswordReset, ['reset'], 'POST /auth/password-reset/verify', { token: 'reset' }),
  sends(authApi.confirmPasswordReset, ['reset', password], 'POST /auth/password-reset/confirm', {
    token: 'reset',
    new_password: password,
  }),
  sends(authApi.refresh, ['refresh'], 'POST /auth/refresh', { refresh_token: 'refresh' }, 10_000),
  sends(authApi.logout, ['refresh'], 'POST /auth/logout', { refresh_token: 'refresh' }),

  sends(authApi.previewStaffInvite, ['invite'], 'POST /auth/staff/invites/preview', { invite_token: 'invite' }),
  sends(authApi.activateStaff, ['invite', password, consent], 'POST /auth/staff/activate', {
    invite_token: 'invite',
    password,
    ...consent,
  }),
  sends(authApi.acceptStaffInvite, ['invite', accessToken], 'POST /auth/staff/invites/accept', {
    invite_token: 'invite',
  }),
  sends(authApi.getStaffInviteDetails, ['i/1', accessToken], 'GET /auth/staff/invites/i%2F1'),
  sends(authApi.acceptStaffInviteFromNotification, ['i/1', accessToken], 'POST /auth/staff/invites/i%2F1/accept'),
  sends(authApi.declineStaffInviteFromNotification, ['i/1', accessToken], 'POST /auth/staff/invites/i%2F1/decline'),

  sends(authApi.previewOwnershipTransfer, ['invite'], 'POST /auth/ownership-transfers/preview', {
    invite_token: 'invite',
  }),
  sends(authApi.previewOwnershipTransferById, ['t/1', accessToken], 'GET /auth/ownership-transfers/t%2F1/preview'),
  sends(authApi.listOwnershipTransfers, [accessToken], 'GET /auth/ownership-transfers'),
  sends(authApi.listOwnershipTransfers, [accessToken, 'a 1'], 'GET /auth/ownership-transfers?academy_id=a%201'),
  sends(authApi.getOwnershipTransfer, ['t/1', accessToken], 'GET /auth/ownership-transfers/t%2F1'),
  sends(
    authApi.activateOwnershipTransfer,
    [{ invite_token: 'invite', password, ...consent }],
    'POST /auth/ownership-transfers/activate',
    { invite_token: 'invite', password, ...consent, ...declarations },
  ),
  sends(authApi.acceptOwnershipTransfer, ['invite', accessToken], 'POST /auth/ownership-transfers/accept', {
    invite_token: 'invite',
    ...declarations,
  }),
  sends(
    authApi.acceptOwnershipTransferById,
    ['t/1', accessToken],
    'POST /auth/ownership-transfers/t%2F1/accept',
    declarations,
  ),
  sends(authApi.declineOwnershipTransfer, ['invite'], 'POST /auth/ownership-transfers/decline', {
    invite_token: 'invite',
  }),
  sends(authApi.declineOwnershipTransferById, ['t/1', accessToken], 'POST /auth/ownership-transfers/t%2F1/decline'),

  sends(playerAccountClaimApi.preview, [token], 'POST /auth/player-account-claims/preview', { token }),
  sends(playerAccountClaimApi.verifyEmail, [token], 'POST /auth/player-account-claims/verify-email', { token }),
  sends(playerAccountClaimApi.requestPhoneCode, [token], 'POST /auth/player-account-claims/phone/request', { token }),
  sends(playerAccountClaimApi.confirmPhoneCode, [token, '123456'], 'POST /auth/player-account-claims/phone/confirm', {
    token,
    code: '123456',
  }),
  sends(
    playerAccountClaimApi.uploadEvidence,
    [{ token, ...scan, privacy_notice_version: '2026-08-14' }],
    'POST /auth/player-account-claims/evidence',
    { token, document_type: 'government_id', ...scan, privacy_notice_version: '2026-08-14' },
    60_000,
  ),
  sends(playerAccountClaimApi.decline, [token], 'POST /auth/player-account-claims/decline', { token }),
  sends(
    playerAccountClaimApi.accept,
    [{ token, password, ...consent }],
    'POST /auth/player-account-claims/accept',
    acceptance,
  ),
  sends(
    playerAccountClaimApi.accept,
    [{ token, password, ...consent }, accessToken],
    'POST /auth/player-account-claims/accept',
    acceptance,
  ),
];
