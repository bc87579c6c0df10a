export { ForgotPasswordScreen as default } from '@/onboarding/signIn/ForgotPasswordScreen';
