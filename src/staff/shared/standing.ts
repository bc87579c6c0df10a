/*
 * Turns a staff status into the label and tone of a tag.
 */
import { type StaffStatus } from '@/core/api/records/staff';
import { lookUp } from '@/core/lookUp';
import { type TagTone } from '@/ui/card/Tag';

/** How a person stands with the academy; "registered" has no record there. */
export type StaffProfileStatus = StaffStatus | 'registered';

type Standing = { label: string; tone: TagTone };

const standings: Record<StaffProfileStatus, Standing> = {
  registered: { label: 'Registered', tone: 'neutral' },
  pending: { label: 'Draft', tone: 'neutral' },
  active: { label: 'Active', tone: 'accent' },
  inactive: { label: 'Inactive', tone: 'neutral' },
};
const invited: Standing = { label: 'Pending', tone: 'warning' };

/**
 * A pending member reads as Draft until an invitation is active, then as Pending; no other status
 * is affected by the invitation. When the lookup finds nothing, Registered is shown.
 */
export const standingOf = (status: StaffProfileStatus, hasActiveInvite: boolean) =>
  status === 'pending' && hasActiveInvite ? invited : (lookUp(standings, status) ?? standings.registered);
