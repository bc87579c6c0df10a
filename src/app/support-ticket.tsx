export { SupportTicketScreen as default } from '@/communication/tickets/SupportTicketScreen';
