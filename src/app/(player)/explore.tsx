export { LegacyExploreRedirect as default } from '@/shell/retiredRoutes';
