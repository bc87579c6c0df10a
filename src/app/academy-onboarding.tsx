export { LegacyAcademyOnboardingRedirect as default } from '@/shell/retiredRoutes';
