export { PartnerTournamentsScreen as default } from '@/tournament-management/list/PartnerTournamentsScreen';
