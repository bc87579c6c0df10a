export { PartnerCorrectionDetailScreen as default } from '@/attendance/corrections/PartnerCorrectionDetailScreen';
