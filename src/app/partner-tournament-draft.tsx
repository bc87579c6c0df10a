export { PartnerTournamentDraftScreen as default } from '@/tournament-management/editor/PartnerTournamentDraftScreen';
