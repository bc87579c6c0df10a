export { SetupCompleteScreen as default } from '@/onboarding/SetupCompleteScreen';
