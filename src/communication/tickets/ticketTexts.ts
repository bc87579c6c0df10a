import { type SupportCaseStatus } from '@/core/api/records/support';
import { formatDate, toIsoDate } from '@/core/calendar';
import { lookUp } from '@/core/lookUp';
import { type TagTone } from '@/ui/card/Tag';

const tones: Record<SupportCaseStatus, TagTone> = {
  submitted: 'neutral',
  in_progress: 'warning',
  waiting_for_user: 'danger',
  resolved: 'accent',
  closed: 'muted',
};

/** A later backend may know more of them. */
export const statusTone = (status: string) => lookUp(tones, status) ?? 'neutral';

const time = { hour: 'numeric', minute: '2-digit' } as const;
const day = { day: 'numeric', month: 'short' } as const;

/** As this phone writes dates. `today` is its date. */
export function formatTicketUpdate(instant: string, today: string) {
  const date = new Date(instant);
  const clock = date.toLocaleTimeString([], time);
  if (toIsoDate(date) === today) return `Updated today at ${clock}`;
  const isThisYear = formatDate(date, 'YYYY') === today.slice(0, 4);
  return `Updated ${date.toLocaleDateString([], isThisYear ? day : { ...day, year: 'numeric' })} at ${clock}`;
}

/** When a message was written. */
export const formatTicketTime = (instant: string) => new Date(instant).toLocaleString([], { ...day, ...time });
