export { AcademyClosureScreen as default } from '@/academy-lifecycle/closure/AcademyClosureScreen';
