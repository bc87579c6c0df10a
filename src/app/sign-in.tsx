export { SignInScreen as default } from '@/onboarding/signIn/SignInScreen';
