export { AcademyClosureHistoryScreen as default } from '@/academy-lifecycle/closure/AcademyClosureHistoryScreen';
