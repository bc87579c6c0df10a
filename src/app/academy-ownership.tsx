export { AcademyOwnershipScreen as default } from '@/academy-lifecycle/ownership/AcademyOwnershipScreen';
