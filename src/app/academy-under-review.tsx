export { AcademyUnderReviewScreen as default } from '@/academy-lifecycle/application/AcademyUnderReviewScreen';
