export { CoachExperienceEditScreen as default } from '@/coach-profile/experience/CoachExperienceEditScreen';
