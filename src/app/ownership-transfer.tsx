export { OwnershipTransferScreen as default } from '@/academy-lifecycle/invitation/OwnershipTransferScreen';
