export { PrivacyPolicyScreen as default } from '@/onboarding/legal/PrivacyPolicyScreen';
