export { LegacyCoachAssistedEnrollmentRedirect as default } from '@/shell/retiredRoutes';
