import { type Account } from '@/core/api/records/account';
import { type AcademyMembership, type AcademyPermissionKey } from '@/core/api/records/staff';
import { formatPhone } from '@/core/domain/contacts';
import { formatRole } from '@/core/domain/staffRoles';
import { type AuthSession } from '@/core/session/authSession';

export type Partner = ReturnType<typeof describePartner>;

/**
 * Who is signed in, and what they may do in the academy that is open. The academies just loaded know it better than the
 * session, which stands in until they are there.
 */
export function describePartner(session: AuthSession, account?: Account, workspaces: AcademyMembership[] = []) {
  const current = workspaces.find(({ academy_id }) => academy_id === session.academyId);
  const workspace = current ?? workspaces[0];
  const staffRole = workspace?.staff_role ?? session.staffRole ?? 'coach';
  const permissions = workspace?.permissions ?? session.staffPermissions ?? {};
  const isOwner = staffRole === 'academy_owner';
  const isAdmin = staffRole === 'academy_admin';
  const may = (key: AcademyPermissionKey) => isOwner || (isAdmin && permissions[key] === true);

  return {
    workspace,
    /** The session works in it, and not in another one or in none. */
    isWorkspaceOpen: Boolean(current),
    hasWorkspace: Boolean(session.academyId) || workspaces.length > 0,
    otherWorkspaces: workspaces.length - (current ? 1 : 0),
    isApproved: (workspace?.onboarding_status ?? session.academyOnboardingStatus) === 'approved',
    staffRole,
    /** Whoever manages nothing is called a coach. */
    roleLabel: formatRole(isOwner || isAdmin ? staffRole : 'coach'),
    isOwner,
    isManager: isOwner || isAdmin,
    seesFinance: may('view_revenue_payments') || may('manage_payout_account'),
    hasCoachProfile: account?.primary_role === 'coach' || staffRole === 'coach' || isAdmin,
    name: account?.full_name || 'Kevrando account',
    contact: account?.email || formatPhone(account?.phone),
  };
}
