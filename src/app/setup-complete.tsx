export { SetupCompleteScreen as default } from '@/onboarding/welcome/SetupCompleteScreen';
