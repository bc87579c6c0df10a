export { CoachProfileEditScreen as default } from '@/coach-profile/profile/CoachProfileEditScreen';
