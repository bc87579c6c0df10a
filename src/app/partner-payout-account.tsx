export { PartnerPayoutAccountScreen as default } from '@/finance/payout-account/PartnerPayoutAccountScreen';
