export { PartnerPlanAttendanceScreen as default } from '@/enrollments/plan-attendance/PartnerPlanAttendanceScreen';
