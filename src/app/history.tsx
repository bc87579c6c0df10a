export { HistoryScreen as default } from '@/checkout/session-history/HistoryScreen';
