export { TermsAndConditionsScreen as default } from '@/onboarding/legal/TermsAndConditionsScreen';
