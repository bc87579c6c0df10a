export { AddPlayerScreen as default } from '@/accounts/add-player/AddPlayerScreen';
