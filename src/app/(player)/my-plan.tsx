export { MyPlanScreen as default } from '@/checkout/my-plans/MyPlanScreen';
