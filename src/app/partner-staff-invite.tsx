export { PartnerStaffInviteScreen as default } from '@/staff/invite-setup/PartnerStaffInviteScreen';
