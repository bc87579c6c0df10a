export { PartnerPastAttendanceScreen as default } from '@/attendance/past/PartnerPastAttendanceScreen';
