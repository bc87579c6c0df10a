export { PublicBatchDetailScreen as default } from '@/discovery/batches/PublicBatchDetailScreen';
