export { PlayerLegalScreen as default } from '@/onboarding/legal/PlayerLegalScreen';
