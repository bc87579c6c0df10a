import {
  type StaffInvitation,
  type StaffInvitationStatus,
  type StaffMember,
  type StaffPermissions,
} from '@/core/api/records/staff';

export type StaffRecord = Pick<StaffMember, 'id' | 'user_id' | 'staff_role' | 'status' | 'assigned_sports'> & {
  academy_id: string;
  permissions: StaffPermissions;
  /** Whom the academy has asked for, where no login stands for it yet. */
  invitee?: Invitee;
};

export type Invitee = { full_name: string; email: string; phone: string };

/** What it offers stands in the pending record of the staff to which it belongs. */
export type StaffInvitationRecord = Pick<StaffInvitation, 'expires_at'> & {
  id: string;
  staff_id: string;
  invited_by_id: string;
  /** Whoever has it may join. None for an invitation that waits in the inbox of a login. */
  token: string | null;
  /** How it ended, unless by its time. */
  answer: Exclude<StaffInvitationStatus, 'pending' | 'expired'> | null;
};
