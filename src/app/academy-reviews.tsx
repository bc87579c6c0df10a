export { AcademyReviewsScreen as default } from '@/discovery/AcademyReviewsScreen';
