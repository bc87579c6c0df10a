import { type AcademyOnboardingStatus, type AcademyOperationalStatus, type SportId } from './academy';
import { type PrimaryRole } from './account';
import { type CoachProfile } from './coachProfile';

export type StaffRole = 'academy_owner' | 'academy_admin' | 'coach' | 'employee';

export type StaffStatus = 'pending' | 'active' | 'inactive';

export type AcademyPermissionKey =
  | 'manage_staff_invites'
  | 'manage_plans'
  | 'manage_sessions_batches'
  | 'manage_tournaments'
  | 'send_announcements'
  | 'view_players_attendance'
  | 'view_revenue_payments'
  | 'manage_payout_account'
  | 'edit_academy_profile'
  | 'mark_attendance_assigned'
  | 'correct_past_attendance'
  | 'view_assigned_roster'
  | 'view_assigned_history'
  | 'view_session_schedule'
  | 'record_tournament_results';

export type StaffPermissions = Partial<Record<AcademyPermissionKey, boolean>>;

/** An academy in which the signed-in login works. */
export type AcademyMembership = {
  academy_id: string;
  academy_name: string;
  /** Sport ids, separated by commas. */
  sport_type: string;
  profile_image_url: string | null;
  background_image_url: string | null;
  onboarding_status: AcademyOnboardingStatus;
  operational_status?: AcademyOperationalStatus;
  review_submission_version?: number;
  staff_role: StaffRole;
  staff_status?: StaffStatus;
  permissions?: StaffPermissions;
  assigned_sports: SportId[];
  has_pending_profile_revision: boolean;
};

export type StaffMember = {
  id: string;
  /** Null until the person has a login. */
  user_id: string | null;
  full_name: string;
  email: string | null;
  phone: string | null;
  profile_image_url: string | null;
  staff_role: StaffRole;
  status: StaffStatus;
  has_login: boolean;
  has_active_invite: boolean;
  active_invite_expires_at: string | null;
  assigned_sports: SportId[];
  /** Null where the academy has never chosen any. */
  permissions: StaffPermissions | null;
  coach_profile: CoachProfile | null;
};

export type NewStaffMember = StaffAssignment & Pick<StaffMember, 'full_name' | 'email' | 'phone'>;

/** What a member of the staff does, and may do. */
export type StaffAssignment = {
  /** The roles that an academy can give. */
  staff_role: 'academy_admin' | 'coach';
  assigned_sports: SportId[];
  permissions: StaffPermissions;
};

/** A partner login that could join the academy. */
export type StaffCandidate = {
  user_id: string;
  full_name: string;
  email: string | null;
  phone: string | null;
  profile_image_url: string | null;
  primary_role: PrimaryRole;
  coach_profile: CoachProfile | null;
  /** The person's staff record at this academy. */
  academy_staff_id: string | null;
  staff_status: StaffStatus | null;
  has_active_invite: boolean;
  active_invite_expires_at: string | null;
  assigned_sports: SportId[];
  is_already_staff: boolean;
};

/** An invitation as the academy that made it gets it. */
export type StaffInvite = {
  /** For the academy to share; none when the invitee gets a notification. */
  invite_token: string | null;
  expires_at: string;
  delivery_method: InviteDeliveryMethod;
};

export type InviteDeliveryMethod = 'notification' | 'token';

/** An invitation that its token shows. */
export type StaffInvitePreview = {
  academy_id: string;
  academy_name: string;
  academy_profile_image_url: string | null;
  staff_role: StaffRole;
  invited_name: string;
  invited_email: string | null;
  invited_phone: string | null;
  expires_at: string;
  /** The invited contact has a login already. */
  has_account: boolean;
};

/** An invitation to the signed-in login. */
export type StaffInvitation = {
  invitation_id: string;
  academy_name: string;
  academy_profile_image_url: string | null;
  staff_role: StaffRole;
  invited_name: string;
  invited_email: string | null;
  invited_phone: string | null;
  invited_by_name: string;
  expires_at: string;
  status: StaffInvitationStatus;
  assigned_sports?: SportId[] | null;
  permissions?: StaffPermissions | null;
};

export type StaffInvitationStatus = 'pending' | 'accepted' | 'declined' | 'revoked' | 'expired';
