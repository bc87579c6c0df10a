export { PartnerPlanEnrollmentsScreen as default } from '@/enrollments/plan-enrollments/PartnerPlanEnrollmentsScreen';
