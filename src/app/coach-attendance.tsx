export { CoachAttendanceScreen as default } from '@/attendance/roster/CoachAttendanceScreen';
