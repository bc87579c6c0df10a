export { MyTournamentScreen as default } from '@/tournaments/my-tournament/MyTournamentScreen';
