export { PartnerCorrectionsScreen as default } from '@/attendance/corrections/PartnerCorrectionsScreen';
