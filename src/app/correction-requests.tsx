export { CorrectionRequestsScreen as default } from '@/attendance/corrections/CorrectionRequestsScreen';
