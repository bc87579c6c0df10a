export { AcademyRatingScreen as default } from '@/discovery/rating/AcademyRatingScreen';
