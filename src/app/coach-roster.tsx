export { LegacyCoachRosterRedirect as default } from '@/shell/retiredRoutes';
