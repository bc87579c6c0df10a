export { CoachHomeScreen as default } from '@/partner-home/home/CoachHomeScreen';
