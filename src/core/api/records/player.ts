export type PlayerGender = 'male' | 'female' | 'other' | 'prefer_not_to_say';

/** Who manages a profile. While a claim is pending, its grown-up player has been invited to take it over. */
export type PlayerManagementStatus =
  | 'guardian_managed_minor'
  | 'guardian_managed_adult'
  | 'claim_pending'
  | 'self_managed';

/** A player for whom the signed-in login may act. */
export type PlayerProfile = {
  id: string;
  full_name: string;
  /** The login's own profile. */
  is_self: boolean;
  /** The player signs in too. */
  has_login: boolean;
  is_minor: boolean;
  /** "YYYY-MM-DD" */
  date_of_birth: string | null;
  gender: PlayerGender | null;
  email: string | null;
  phone: string | null;
  profile_image_url: string | null;
  management_status?: PlayerManagementStatus;
  /** The login may hand the profile over to its grown-up player. */
  can_start_account_claim: boolean;
};

export type NewPlayer = {
  full_name: string;
  /** "YYYY-MM-DD" */
  date_of_birth: string;
  gender: PlayerGender;
};

/** Only a player with a login has contacts of their own. */
export type PlayerChanges = Pick<NewPlayer, 'full_name' | 'gender'> & Partial<Pick<PlayerProfile, 'email' | 'phone'>>;

/** Any player, as a captain who looks for teammates finds them. */
export type FoundPlayer = PlayerProfile & {
  /** In years. */
  age?: number;
  /** A short line, shown under the name. */
  rating?: string;
};
