export { CoachLayout as default } from '@/shell/CoachLayout';
