import { type Account } from '@/core/api/records/account';
import { type DeviceRegistration } from '@/core/api/records/notification';

export type Login = Omit<Account, 'user_id'> & {
  id: string;
  sealed_password: string;
  /** An academy that was theirs has passed to another owner. */
  gave_up_academy: boolean;
};

export type TokenPair = {
  login_id: string;
  /** Renewed pairs keep it, so that a logout ends all that one sign-in began. */
  sign_in_id: string;
  access_token: string;
  access_expires_at: number;
  refresh_token: string;
  /** The refresh token that came in its place. */
  renewed_as?: string;
  is_revoked: boolean;
};

/** Good for one new password. */
export type PasswordReset = { token: string; login_id: string; expires_at: number };

/** Six digits that are sent to somebody, who proves with them to have got them. */
export type Code = { digits: string; expires_at: number; tries_left: number };

/** A login has one at a time. */
export type ContactChange = { id: string; login_id: string; email: string; code: Code };

/** Where a login gets its push notifications, until the sign-in ends that registered the device. */
export type Device = DeviceRegistration & { login_id: string; sign_in_id: string };
