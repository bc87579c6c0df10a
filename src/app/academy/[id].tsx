export { AcademyDetailScreen as default } from '@/discovery/academy/AcademyDetailScreen';
