export { PartnerValidityAdjustmentScreen as default } from '@/enrollments/validity-adjustment/PartnerValidityAdjustmentScreen';
