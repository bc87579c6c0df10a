export { PartnerTournamentOverviewScreen as default } from '@/tournament-management/entries/PartnerTournamentOverviewScreen';
