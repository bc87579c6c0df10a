export { PartnerStaffScreen as default } from '@/staff/roster/PartnerStaffScreen';
