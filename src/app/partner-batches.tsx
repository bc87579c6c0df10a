export { PartnerBatchesScreen as default } from '@/academy-plans/batches/PartnerBatchesScreen';
