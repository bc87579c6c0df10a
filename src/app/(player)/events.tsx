export { EventsScreen as default } from '@/tournaments/events/EventsScreen';
