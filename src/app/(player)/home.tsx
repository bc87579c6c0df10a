export { PlayerHomeScreen as default } from '@/discovery/home/PlayerHomeScreen';
