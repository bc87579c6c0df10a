export { LegacyTournamentListRedirect as default } from '@/shell/retiredRoutes';
