export { ReviewPlanScreen as default } from '@/checkout/review/ReviewPlanScreen';
