export { TournamentPlayerScreen as default } from '@/tournaments/setup/TournamentPlayerScreen';
