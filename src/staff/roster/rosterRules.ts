import { type StaffMember, type StaffRole } from '@/core/api/records/staff';
import { formatPhone } from '@/core/domain/contacts';
import { formatRole } from '@/core/domain/staffRoles';
import { type IconName } from '@/ui/text/Icon';

/** Nobody lists, or removes, an academy's owner. */
export const listedStaff = (staff: StaffMember[]) => staff.filter(({ staff_role }) => staff_role !== 'academy_owner');

export function countStaff(staff: StaffMember[]) {
  const active = staff.filter(({ status }) => status === 'active').length;
  const pending = staff.filter(isInvited).length;
  return { total: staff.length, active, pending, percent: Math.round((active / (staff.length || 1)) * 100) };
}

export const isInvited = ({ status, has_active_invite }: StaffMember) => status === 'pending' && has_active_invite;

/** Nobody has given a name to who was invited by an address alone. */
export function getRosterDisplayName({ full_name, staff_role }: StaffMember) {
  const role = formatRole(staff_role);
  return full_name.startsWith(`${role} Invite `) ? `Invited ${role}` : full_name;
}

export const contactOf = ({ email, phone }: Pick<StaffMember, 'email' | 'phone'>) =>
  email?.trim() || formatPhone(phone?.trim()) || 'No contact added';

const roleIcons: Partial<Record<StaffRole, IconName>> = {
  academy_admin: 'shield-account-outline',
  coach: 'whistle-outline',
};
export const roleIcon = (role: StaffRole) => roleIcons[role] ?? 'account-tie-outline';

type Removal = {
  icon: IconName;
  label: string;
  question: string;
  explain: (name: string) => string;
  confirmLabel: string;
  runningLabel: string;
  failure: string;
  news?: string;
};

const revocation: Removal = {
  icon: 'cancel',
  label: 'Revoke invite',
  question: 'Revoke invite?',
  explain: (name) => `${name} will be removed from the roster and the invite token will stop working.`,
  confirmLabel: 'Revoke',
  runningLabel: 'Revoking',
  failure: 'Unable to remove staff member.',
};

const deletion: Removal = {
  icon: 'delete-outline',
  label: 'Delete draft',
  question: 'Delete draft?',
  explain: (name) => `${name} has not been invited. This staff draft will be deleted.`,
  confirmLabel: 'Delete draft',
  runningLabel: 'Deleting',
  failure: 'Unable to delete staff draft.',
  news: 'Staff draft deleted.',
};

const farewell: Removal = {
  icon: 'account-remove-outline',
  label: 'Remove from academy',
  question: 'Remove from academy?',
  explain: (name) =>
    `${name} will lose access to this academy immediately. Past attendance, sessions, tournaments, and audit history will remain.`,
  confirmLabel: 'Remove',
  runningLabel: 'Removing',
  failure: 'Unable to remove staff member.',
};

export function removalOf({ status, has_active_invite }: StaffMember) {
  if (has_active_invite) return revocation;
  return status === 'pending' ? deletion : farewell;
}
