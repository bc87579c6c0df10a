export { LegacyPlansRedirect as default } from '@/shell/retiredRoutes';
