export { TournamentDetailScreen as default } from '@/tournaments/detail/TournamentDetailScreen';
