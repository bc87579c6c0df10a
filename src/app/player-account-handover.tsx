export { PlayerAccountHandoverScreen as default } from '@/accounts/handover/PlayerAccountHandoverScreen';
