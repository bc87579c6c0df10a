/*
 * Binds the account routes to the domain functions that do their work. Each entry names a method
 * and path, gives the zod shapes of its input and passes the parsed values on. Entries made with
 * signedIn receive the login behind the token and may change that record in place; those made with
 * anyone work from state and body alone. Tokens start at login, are exchanged at refresh and end
 * at logout, and becomeCoach hands out new ones within a running sign-in. Three further groups of
 * routes are spread in at the end, so callers see one flat object.
 */
import { z } from 'zod';

import { type authApi as client } from '@/core/api/authApi';
import { deleteAccount, deletionPreview } from '@backend/domain/accountDeletion';
import { changePhone, confirmEmailChange, requestEmailChange } from '@backend/domain/contactChanges';
import { discardFile, keepFile } from '@backend/domain/files';
import { accountOf, loginWith, register } from '@backend/domain/logins';
import { confirmPasswordReset, findPasswordReset, requestPasswordReset } from '@backend/domain/passwordResets';
import { becomeCoach } from '@backend/domain/staff';
import { renew, signIn, signOut } from '@backend/domain/tokens';
import { type Answers, anyone, signedIn } from '@backend/http/operation';

import { coachProfileApi } from './coachProfileApi';
import { deletion, email, filledText, imageUpload, legalConsent, newPassword, phone } from './fields';
import { ownershipTransferApi } from './ownershipTransferApi';
import { staffInvitationApi } from './staffInvitationApi';

const fullName = filledText('Enter your full name.');
/**
 * A bare set of fields, not a z.object, which is why legalConsent can simply be spread into it.
 * The role is limited to the three listed words; another one does not pass the enum.
 */
const registration = {
  ...legalConsent,
  full_name: fullName,
  email,
  phone,
  password: newPassword,
  primary_role: z.enum(['player', 'coach', 'academy_owner']),
};
/**
 * Shared by refresh and logout. The shape asks for a string and no more, so whether the token is
 * still good is left to renew and signOut.
 */
const refreshToken = { refresh_token: z.string() };

/**
 * The satisfies at the end checks the routes against the client's type while keeping their own
 * exact types. Keys must stay distinct across the spread groups: a later spread silently replaces
 * an earlier entry of the same name.
 */
export const authApi = {
  me: signedIn('GET /auth/me', {}, ({ login }) => accountOf(login)),
  updateMe: signedIn('PATCH /auth/me', { body: { full_name: fullName } }, ({ login, body }) => {
    // Trimmed before storing, so "  Asha Rao " is kept as "Asha Rao". The record changes in place,
    // and accountOf below then reads the new name.
    login.full_name = body.full_name.trim();
    return accountOf(login);
  }),
  getDeletionPreview: signedIn('GET /auth/me/deletion-preview', {}, ({ state, login }) =>
    deletionPreview(state, login),
  ),
  deleteAccount: signedIn('DELETE /auth/me', { body: deletion }, ({ state, login, body }) =>
    deleteAccount(state, login, body.current_password),
  ),
  updatePhone: signedIn(
    'PATCH /auth/me/phone',
    { body: { phone, current_password: z.string() } },
    ({ state, login, body }) => changePhone(state, login, body.phone, body.current_password),
  ),
  requestContactChange: signedIn(
    'POST /auth/contact-change/request',
    { body: { contact_type: z.literal('email'), value: email, current_password: z.string() } },
    ({ state, login, body }) => requestEmailChange(state, login, body.value, body.current_password),
  ),
  confirmContactChange: signedIn(
    'POST /auth/contact-change/confirm',
    { body: { request_id: z.string(), code: z.string() } },
    ({ state, login, body }) => confirmEmailChange(state, login, body.request_id, body.code),
  ),
  becomeCoach: signedIn('POST /auth/me/become-coach', {}, ({ state, login, signInId }) => {
    // Must come before signIn, so that the new tokens are made for a login that is already a
    // coach. Passing signInId ties them to the present sign-in.
    becomeCoach(state, login);
    // The tokens before stay good: this answer may get lost.
    return signIn(state, login, signInId);
  }),
  uploadProfileImage: signedIn('POST /auth/profile-image', { body: imageUpload }, ({ state, login, body }) => {
    // The new picture is stored first. If keepFile throws, the old file and its address are still
    // untouched.
    const photo = keepFile(state, body);
    // Needs the old address, so it has to run before the next line overwrites it. After a deletion
    // that address is null, and null is then what discardFile gets.
    discardFile(state, login.profile_image_url);
    login.profile_image_url = photo;
    return accountOf(login);
  }),
  deleteProfileImage: signedIn('DELETE /auth/profile-image', {}, ({ state, login }) => {
    // The file goes before the address is cleared; the other way round, nothing would tell which
    // file to discard.
    discardFile(state, login.profile_image_url);
    login.profile_image_url = null;
    return accountOf(login);
  }),

  register: anyone('POST /auth/register', { body: registration }, ({ state, body }) => {
    // The braces drop what register returns. A new user gets no tokens here and has to go through
    // login.
    register(state, body);
  }),
  login: anyone(
    'POST /auth/login',
    { body: { identifier: z.string(), password: z.string() } },
    ({ state, body: { identifier, password } }) => signIn(state, loginWith(state, identifier, password)),
  ),
  requestPasswordReset: anyone(
    'POST /auth/password-reset/request',
    { body: { identifier: email } },
    ({ state, body }) => requestPasswordReset(state, body.identifier),
  ),
  verifyPasswordReset: anyone(
    'POST /auth/password-reset/verify',
    { body: { token: z.string() } },
    ({ state, body }) => ({
      valid: Boolean(findPasswordReset(state, body.token)),
    }),
  ),
  confirmPasswordReset: anyone(
    'POST /auth/password-reset/confirm',
    { body: { token: z.string(), new_password: z.string() } },
    ({ state, body }) => confirmPasswordReset(state, body.token, body.new_password),
  ),
  refresh: anyone('POST /auth/refresh', { body: refreshToken }, ({ state, body }) => renew(state, body.refresh_token)),
  logout: anyone('POST /auth/logout', { body: refreshToken }, ({ state, body }) => signOut(state, body.refresh_token)),
  ...ownershipTransferApi,
  ...staffInvitationApi,
  ...coachProfileApi,
} satisfies Answers<typeof client>;
