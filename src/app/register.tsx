export { RegisterScreen as default } from '@/onboarding/registration/RegisterScreen';
