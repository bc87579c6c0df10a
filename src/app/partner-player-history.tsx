export { PartnerPlayerHistoryScreen as default } from '@/enrollments/player-history/PartnerPlayerHistoryScreen';
