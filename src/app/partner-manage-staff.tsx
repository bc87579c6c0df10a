export { PartnerManageStaffScreen as default } from '@/staff/manage/PartnerManageStaffScreen';
