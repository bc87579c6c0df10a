export { EnrollmentSuccessScreen as default } from '@/checkout/result/EnrollmentSuccessScreen';
