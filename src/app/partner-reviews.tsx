export { PartnerReviewsScreen as default } from '@/communication/reviews/PartnerReviewsScreen';
