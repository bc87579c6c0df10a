export { CheckoutScreen as default } from '@/checkout/checkout/CheckoutScreen';
