export { LegacyCoachAddMinorRedirect as default } from '@/shell/retiredRoutes';
