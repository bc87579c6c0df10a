export { PartnerStaffProfileScreen as default } from '@/staff/profile/PartnerStaffProfileScreen';
