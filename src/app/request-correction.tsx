export { RequestCorrectionScreen as default } from '@/attendance/corrections/RequestCorrectionScreen';
