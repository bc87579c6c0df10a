import { type StaffMember } from '@/core/api/records/staff';
import { type IconName } from '@/ui/text/Icon';

import { openInviteSetup, openManageStaff } from './staffRoutes';
import { type StaffProfileStatus } from './standing';

type Invited = Pick<StaffMember, 'has_active_invite' | 'has_login'>;

/** What comes next for a pending member. */
export function inviteStep({ has_active_invite, has_login }: Invited) {
  if (has_active_invite) return 'Manage invite';
  return has_login ? 'Send invite' : 'Generate invite';
}

type Step = { icon: IconName; label: string; open: typeof openInviteSetup };

/** What a manager does next about a member; nothing about who doesn't belong to the academy. */
export function nextStepFor(person: Invited & { status: StaffProfileStatus }): Step | undefined {
  if (person.status === 'pending') {
    const icon = person.has_active_invite ? 'key-outline' : 'key-plus';
    return { icon, label: inviteStep(person), open: openInviteSetup };
  }
  if (person.status !== 'active') return undefined;
  return { icon: 'account-cog-outline', label: 'Manage staff', open: openManageStaff };
}
