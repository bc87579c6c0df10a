export { PartnerPublicStaffProfileScreen as default } from '@/staff/profile/PartnerPublicStaffProfileScreen';
