export { StaffInvitationScreen as default } from '@/staff/invitations/StaffInvitationScreen';
