export { PlanDetailsScreen as default } from '@/checkout/plan-details/PlanDetailsScreen';
