export { OwnershipTransferRecordScreen as default } from '@/academy-lifecycle/ownership/OwnershipTransferRecordScreen';
