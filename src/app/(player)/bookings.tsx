export { PlayerBookingsRedirect as default } from '@/shell/retiredRoutes';
