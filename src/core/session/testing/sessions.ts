import { type AuthSession } from '@/core/session/authSession';

/** A session with the fields that a test is about. */
export const sessionOf = (primaryRole: AuthSession['primaryRole'], fields: Partial<AuthSession> = {}): AuthSession => ({
  accessToken: 'access',
  refreshToken: 'refresh',
  expiresAt: 1,
  primaryRole,
  ...fields,
});

/** Someone who works in an approved academy. */
export const staffSession = (staffRole: 'academy_owner' | 'academy_admin' | 'coach', fields?: Partial<AuthSession>) =>
  sessionOf(staffRole, {
    academyId: 'academy',
    academyOnboardingStatus: 'approved',
    staffRole,
    staffPermissions: {},
    ...fields,
  });
