export { PublicBatchCatalogScreen as default } from '@/discovery/batches/PublicBatchCatalogScreen';
