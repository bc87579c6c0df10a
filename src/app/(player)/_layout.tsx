export { PlayerLayout as default } from '@/shell/PlayerLayout';
