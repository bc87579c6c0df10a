/*
 * Packs the signed-in user's own account and position into the parameters of the public profile
 * screen, marked as a preview.
 */
import { type Account } from '@/core/api/records/account';
import { type AcademyMembership, type StaffRole } from '@/core/api/records/staff';
import { type Route } from '@/core/navigation/routes';

/**
 * Without a workspace the status falls back to "registered", and the sports and permissions stay
 * undefined.
 */
type Position = { staffRole: StaffRole; workspace?: AcademyMembership };

/** How others see the signed-in coach. */
export const publicProfileRoute = (account: Account, { staffRole, workspace }: Position, from: Route): Route => ({
  pathname: '/partner-public-staff-profile',
  params: {
    userId: account.user_id,
    fullName: account.full_name,
    email: account.email,
    phone: account.phone,
    staffRole,
    status: workspace?.staff_status ?? 'registered',
    assignedSports: workspace?.assigned_sports,
    permissions: workspace?.permissions,
    profileImageUrl: account.profile_image_url,
    coachProfile: account.coach_profile,
    previewOnly: true,
    from,
  },
});
