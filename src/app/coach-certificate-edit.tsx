export { CoachCertificateEditScreen as default } from '@/coach-profile/certificate/CoachCertificateEditScreen';
