export { CoachMoreScreen as default } from '@/partner-home/more/CoachMoreScreen';
