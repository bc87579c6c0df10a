import { type AccountClaim } from '@/core/api/records/accountClaim';
import { type PlayerProfile } from '@/core/api/records/player';

import { type Code } from './logins';

export type Player = Pick<PlayerProfile, 'id' | 'full_name' | 'date_of_birth' | 'gender' | 'email' | 'phone'> & {
  /** The player's own login. */
  login_id: string | null;
  /** The logins that act for a player without an own one; the first may hand the profile over. */
  guardian_ids: string[];
};

/** Invites a grown-up player to take over the profile that guardians manage. */
export type AccountClaimRecord = Pick<AccountClaim, 'id' | 'email_verified' | 'phone_verified' | 'expires_at'> & {
  player_id: string;
  source: 'guardian' | 'support';
  /** Comes with the link that is mailed. Whoever has it is taken for the reader of that mail. */
  token: string;
  email: string;
  phone: string;
  phone_code: Code | null;
  /** Of who the player is, where the support has asked for it. */
  review: 'none' | 'wanted' | 'submitted' | 'approved';
  /** The address of the picture that is reviewed. */
  evidence: string | null;
  /** How it ended, unless by its time. */
  ending: 'completed' | 'rejected' | 'cancelled' | null;
};
