export { TournamentSuccessScreen as default } from '@/tournaments/result/TournamentSuccessScreen';
