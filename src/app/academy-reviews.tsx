export { AcademyReviewsScreen as default } from '@/discovery/reviews/AcademyReviewsScreen';
