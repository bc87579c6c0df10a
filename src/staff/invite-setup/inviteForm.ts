import { type SportId } from '@/core/api/records/academy';
import { type NewStaffMember, type StaffCandidate } from '@/core/api/records/staff';
import { normalizeEmail, normalizeIndianMobile } from '@/core/domain/contacts';
import { getDefaultStaffPermissions, type GivenRole } from '@/core/domain/staffRoles';

import { getPlaceholderName } from './inviteTexts';

/** A registered login that was chosen. */
export type Candidate = { full_name: string; email: string; phone: string; profile_image_url: string | null };

export type InviteForm = {
  role: GivenRole;
  email: string;
  phone: string;
  candidate: Candidate | undefined;
  sports: SportId[];
  /** The sports come another day. */
  isUnassigned: boolean;
};

export const inviteFormOf = (found: StaffCandidate | undefined, offeredSports: SportId[]): InviteForm => {
  const email = found?.email ?? '';
  const phone = found?.phone ?? '';
  return {
    role: 'coach',
    email,
    phone,
    candidate: found && { full_name: found.full_name, email, phone, profile_image_url: found.profile_image_url },
    sports: offeredSports,
    isUnassigned: false,
  };
};

export const CONTACTS_MISSING = 'Both a valid email address and Indian mobile number are required.';

const contactsOf = ({ email, phone, candidate }: InviteForm) => ({
  email: normalizeEmail((candidate ?? { email }).email),
  phone: normalizeIndianMobile((candidate ?? { phone }).phone),
});

export function contactComplaint(form: InviteForm) {
  const { email, phone } = contactsOf(form);
  return email && phone ? undefined : CONTACTS_MISSING;
}

export const isComplete = (form: InviteForm) =>
  form.candidate ? Boolean(form.candidate.email && form.candidate.phone) : contactComplaint(form) === undefined;

export function newMemberOf(form: InviteForm): NewStaffMember {
  const { role, candidate, sports, isUnassigned } = form;
  const { email = '', phone = '' } = contactsOf(form);
  return {
    full_name: candidate?.full_name ?? getPlaceholderName(role, email),
    email,
    phone,
    staff_role: role,
    assigned_sports: isUnassigned ? [] : sports,
    permissions: getDefaultStaffPermissions(role),
  };
}
