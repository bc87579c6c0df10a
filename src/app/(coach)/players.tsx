export { CoachPlayersScreen as default } from '@/enrollments/players/CoachPlayersScreen';
