export { LegacyAcademyReviewEditRedirect as default } from '@/shell/retiredRoutes';
