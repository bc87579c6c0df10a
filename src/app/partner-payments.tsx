export { PartnerPaymentsScreen as default } from '@/finance/payments/PartnerPaymentsScreen';
