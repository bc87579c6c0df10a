export { OwnershipHistoryScreen as default } from '@/academy-lifecycle/ownership/OwnershipHistoryScreen';
