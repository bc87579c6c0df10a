export { PartnerBatchPlayersScreen as default } from '@/academy-plans/batch-players/PartnerBatchPlayersScreen';
