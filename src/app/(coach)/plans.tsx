export { PartnerPlansScreen as default } from '@/academy-plans/plans/PartnerPlansScreen';
