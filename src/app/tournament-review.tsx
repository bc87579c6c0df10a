export { TournamentReviewScreen as default } from '@/tournaments/review/TournamentReviewScreen';
