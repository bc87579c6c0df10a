export { CreateSupportTicketScreen as default } from '@/communication/tickets/CreateSupportTicketScreen';
