export { LegacyCoachEnrollmentSuccessRedirect as default } from '@/shell/retiredRoutes';
