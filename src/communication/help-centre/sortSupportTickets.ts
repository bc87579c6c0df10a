import { type SupportCase } from '@/core/api/records/support';

type Ticket = Pick<SupportCase, 'status' | 'has_unread' | 'last_message_at'>;

const urgency = ({ status, has_unread }: Ticket) => (status === 'waiting_for_user' ? 2 : 0) + (has_unread ? 1 : 0);

/** What waits for the user first, then what is unread, and the newest before the older ones. */
export const sortSupportTickets = <Item extends Ticket>(tickets: readonly Item[]) =>
  [...tickets].sort((a, b) => urgency(b) - urgency(a) || Date.parse(b.last_message_at) - Date.parse(a.last_message_at));
