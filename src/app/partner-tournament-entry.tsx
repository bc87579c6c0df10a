export { PartnerTournamentEntryScreen as default } from '@/tournament-management/entries/PartnerTournamentEntryScreen';
