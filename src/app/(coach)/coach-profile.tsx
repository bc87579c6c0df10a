export { CoachProfileTab as default } from '@/coach-profile/profile/CoachProfileTab';
