export { LegacyCoachPaymentHandoffRedirect as default } from '@/shell/retiredRoutes';
