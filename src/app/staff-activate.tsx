export { StaffActivateScreen as default } from '@/staff/invitations/StaffActivateScreen';
