export { PartnerCashRequestsScreen as default } from '@/finance/cash-requests/PartnerCashRequestsScreen';
