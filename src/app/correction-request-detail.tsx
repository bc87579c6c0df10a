export { CorrectionRequestDetailScreen as default } from '@/attendance/corrections/CorrectionRequestDetailScreen';
