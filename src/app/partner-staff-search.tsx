export { PartnerStaffSearchScreen as default } from '@/staff/search/PartnerStaffSearchScreen';
