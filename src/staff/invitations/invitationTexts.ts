import { type ComponentProps } from 'react';

import {
  type StaffInvitation,
  type StaffInvitationStatus,
  type StaffPermissions,
  type StaffRole,
} from '@/core/api/records/staff';
import { isGivenRole, staffRolePermissions } from '@/core/domain/staffRoles';
import { lookUp } from '@/core/lookUp';
import { type StatusCard } from '@/ui/card/StatusCard';

type Standing = Pick<ComponentProps<typeof StatusCard>, 'icon' | 'color' | 'label'> & { nextStep: string };

const standings: Record<StaffInvitationStatus, Standing> = {
  pending: {
    icon: 'check-decagram-outline',
    label: 'INVITATION VERIFIED',
    nextStep: 'Accept or reject this academy access request',
  },
  accepted: {
    icon: 'check-circle-outline',
    label: 'INVITATION ACCEPTED',
    nextStep: 'Your academy access is active.',
  },
  declined: {
    icon: 'close-circle-outline',
    color: 'danger',
    label: 'INVITATION REJECTED',
    nextStep: 'You rejected this academy staff request.',
  },
  revoked: {
    icon: 'cancel',
    color: 'muted',
    label: 'INVITATION WITHDRAWN',
    nextStep: 'The academy withdrew this staff request.',
  },
  expired: {
    icon: 'clock-alert-outline',
    color: 'warning',
    label: 'INVITATION EXPIRED',
    nextStep: 'Ask the academy to send a new invitation if you still want to join.',
  },
};

/** Whatever else it may be, it can't be answered. */
export const invitationStanding = ({ status }: Pick<StaffInvitation, 'status'>) =>
  lookUp(standings, status) ?? standings.expired;

/** What the role will allow. Of a role that no academy gives, the rights have no names. */
export function getPermissionLabels(role: StaffRole, given: StaffPermissions | null | undefined) {
  const permissions = given ?? {};
  if (isGivenRole(role)) {
    return staffRolePermissions[role].filter(({ key }) => permissions[key] === true).map(({ title }) => title);
  }
  return Object.entries(permissions).flatMap(([key, isGranted]) => (isGranted ? [key.replaceAll('_', ' ')] : []));
}
