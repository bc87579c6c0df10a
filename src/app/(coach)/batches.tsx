export { AttendanceScreen as default } from '@/attendance/today/AttendanceScreen';
