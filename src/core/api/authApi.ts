import { apiRequest } from './client';
import { path } from './path';
import {
  type Account,
  type AccountDeletion,
  type AuthTokens,
  type ContactChangeRequest,
  type DeletionPreview,
  type LegalConsent,
  type PasswordResetRequest,
  type RegistrationRequest,
} from './records/account';
import { type CoachCertificateDetails, type CoachExperience, type CoachProfileChanges } from './records/coachProfile';
import {
  type OwnershipTransfer,
  type OwnershipTransferPreview,
  type OwnershipTransferResult,
} from './records/ownershipTransfer';
import { type StaffInvitation, type StaffInvitePreview } from './records/staff';
import { type DocumentUpload, type ImageUpload } from './records/upload';

type NewOwnerLogin = LegalConsent & { invite_token: string; password: string };

/** Whoever takes over an academy has agreed to all of this. */
const ownerDeclarations = {
  is_at_least_18: true,
  owner_declaration_accepted: true,
  payout_reverification_acknowledged: true,
};

export const authApi = {
  // The signed-in account
  me: (accessToken: string) => apiRequest<Account>('/auth/me', { accessToken }),
  updateMe: (changes: Pick<Account, 'full_name'>, accessToken: string) =>
    apiRequest<Account>('/auth/me', { method: 'PATCH', body: changes, accessToken }),
  becomeCoach: (accessToken: string) =>
    apiRequest<AuthTokens>('/auth/me/become-coach', { method: 'POST', accessToken }),
  getDeletionPreview: (accessToken: string) =>
    apiRequest<DeletionPreview>('/auth/me/deletion-preview', { accessToken }),
  deleteAccount: (currentPassword: string, accessToken: string) =>
    apiRequest<AccountDeletion>('/auth/me', {
      method: 'DELETE',
      body: { current_password: currentPassword, confirmation: 'DELETE' },
      accessToken,
    }),
  updatePhone: (phone: string, currentPassword: string, accessToken: string) =>
    apiRequest<Account>('/auth/me/phone', {
      method: 'PATCH',
      body: { phone, current_password: currentPassword },
      accessToken,
    }),
  requestContactChange: (contactType: 'email', value: string, currentPassword: string, accessToken: string) =>
    apiRequest<ContactChangeRequest>('/auth/contact-change/request', {
      method: 'POST',
      body: { contact_type: contactType, value, current_password: currentPassword },
      accessToken,
    }),
  confirmContactChange: (requestId: string, code: string, accessToken: string) =>
    apiRequest<Account>('/auth/contact-change/confirm', {
      method: 'POST',
      body: { request_id: requestId, code },
      accessToken,
    }),
  uploadProfileImage: (image: ImageUpload, accessToken: string) =>
    apiRequest<Account>('/auth/profile-image', { method: 'POST', body: image, accessToken }),
  deleteProfileImage: (accessToken: string) =>
    apiRequest<Account>('/auth/profile-image', { method: 'DELETE', accessToken }),

  // The coach profile
  updateCoachProfile: (profile: CoachProfileChanges, accessToken: string) =>
    apiRequest<Account>('/auth/coach-profile', { method: 'PATCH', body: profile, accessToken }),
  uploadCoachCertificateDocument: (certificate: CoachCertificateDetails & DocumentUpload, accessToken: string) =>
    apiRequest('/auth/coach-certificate-document', { method: 'POST', body: certificate, accessToken }),
  updateCoachCertificate: (
    certificateId: string,
    certificate: CoachCertificateDetails & Partial<DocumentUpload>,
    accessToken: string,
  ) => apiRequest(path`/auth/coach-certificates/${certificateId}`, { method: 'PATCH', body: certificate, accessToken }),
  createCoachExperience: (experience: Omit<CoachExperience, 'id'>, accessToken: string) =>
    apiRequest('/auth/coach-experiences', { method: 'POST', body: experience, accessToken }),
  updateCoachExperience: (experienceId: string, experience: Omit<CoachExperience, 'id'>, accessToken: string) =>
    apiRequest(path`/auth/coach-experiences/${experienceId}`, { method: 'PATCH', body: experience, accessToken }),
  deleteCoachExperience: (experienceId: string, accessToken: string) =>
    apiRequest(path`/auth/coach-experiences/${experienceId}`, { method: 'DELETE', accessToken }),

  // Registration, sign-in and tokens
  register: (registration: RegistrationRequest) => apiRequest('/auth/register', { method: 'POST', body: registration }),
  login: (identifier: string, password: string) =>
    apiRequest<AuthTokens>('/auth/login', { method: 'POST', body: { identifier, password } }),
  requestPasswordReset: (identifier: string) =>
    apiRequest<PasswordResetRequest>('/auth/password-reset/request', { method: 'POST', body: { identifier } }),
  verifyPasswordReset: (resetToken: string) =>
    apiRequest<{ valid: boolean }>('/auth/password-reset/verify', { method: 'POST', body: { token: resetToken } }),
  confirmPasswordReset: (resetToken: string, newPassword: string) =>
    apiRequest('/auth/password-reset/confirm', {
      method: 'POST',
      body: { token: resetToken, new_password: newPassword },
    }),
  refresh: (refreshToken: string) =>
    apiRequest<AuthTokens>('/auth/refresh', {
      method: 'POST',
      body: { refresh_token: refreshToken },
      timeoutMs: 10_000,
    }),
  logout: (refreshToken: string) =>
    apiRequest('/auth/logout', { method: 'POST', body: { refresh_token: refreshToken } }),

  // Staff invitations, as the invitee sees them
  previewStaffInvite: (inviteToken: string) =>
    apiRequest<StaffInvitePreview>('/auth/staff/invites/preview', {
      method: 'POST',
      body: { invite_token: inviteToken },
    }),
  /** Creates the invitee's login and accepts. */
  activateStaff: (inviteToken: string, password: string, consent: LegalConsent) =>
    apiRequest('/auth/staff/activate', { method: 'POST', body: { invite_token: inviteToken, password, ...consent } }),
  acceptStaffInvite: (inviteToken: string, accessToken: string) =>
    apiRequest('/auth/staff/invites/accept', { method: 'POST', body: { invite_token: inviteToken }, accessToken }),
  getStaffInviteDetails: (invitationId: string, accessToken: string) =>
    apiRequest<StaffInvitation>(path`/auth/staff/invites/${invitationId}`, { accessToken }),
  acceptStaffInviteFromNotification: (invitationId: string, accessToken: string) =>
    apiRequest<{ academy_id: string }>(path`/auth/staff/invites/${invitationId}/accept`, {
      method: 'POST',
      accessToken,
    }),
  declineStaffInviteFromNotification: (invitationId: string, accessToken: string) =>
    apiRequest(path`/auth/staff/invites/${invitationId}/decline`, { method: 'POST', accessToken }),

  // Invitations to own an academy, as the recipient sees them
  previewOwnershipTransfer: (inviteToken: string) =>
    apiRequest<OwnershipTransferPreview>('/auth/ownership-transfers/preview', {
      method: 'POST',
      body: { invite_token: inviteToken },
    }),
  previewOwnershipTransferById: (transferId: string, accessToken: string) =>
    apiRequest<OwnershipTransferPreview>(path`/auth/ownership-transfers/${transferId}/preview`, { accessToken }),
  listOwnershipTransfers: (accessToken: string, academyId?: string) =>
    apiRequest<OwnershipTransfer[]>(
      academyId === undefined ? '/auth/ownership-transfers' : path`/auth/ownership-transfers?academy_id=${academyId}`,
      { accessToken },
    ),
  getOwnershipTransfer: (transferId: string, accessToken: string) =>
    apiRequest<OwnershipTransfer>(path`/auth/ownership-transfers/${transferId}`, { accessToken }),
  /** Creates the recipient's login and accepts. */
  activateOwnershipTransfer: (login: NewOwnerLogin) =>
    apiRequest<OwnershipTransferResult>('/auth/ownership-transfers/activate', {
      method: 'POST',
      body: { ...login, ...ownerDeclarations },
    }),
  acceptOwnershipTransfer: (inviteToken: string, accessToken: string) =>
    apiRequest<OwnershipTransferResult>('/auth/ownership-transfers/accept', {
      method: 'POST',
      body: { invite_token: inviteToken, ...ownerDeclarations },
      accessToken,
    }),
  acceptOwnershipTransferById: (transferId: string, accessToken: string) =>
    apiRequest<OwnershipTransferResult>(path`/auth/ownership-transfers/${transferId}/accept`, {
      method: 'POST',
      body: ownerDeclarations,
      accessToken,
    }),
  declineOwnershipTransfer: (inviteToken: string) =>
    apiRequest<OwnershipTransferResult>('/auth/ownership-transfers/decline', {
      method: 'POST',
      body: { invite_token: inviteToken },
    }),
  declineOwnershipTransferById: (transferId: string, accessToken: string) =>
    apiRequest<OwnershipTransferResult>(path`/auth/ownership-transfers/${transferId}/decline`, {
      method: 'POST',
      accessToken,
    }),
};
