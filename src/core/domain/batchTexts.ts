import { type PublicBatch } from '@/core/api/records/batch';
import { joinTexts } from '@/core/format';

const UNSCHEDULED = 'Schedule to be confirmed';
const NO_VENUE = 'Venue to be confirmed';

export const formatBatchSport = ({ sport_type }: Pick<PublicBatch, 'sport_type'>) =>
  sport_type?.toUpperCase() || 'ALL SPORTS';

export const formatBatchLevel = ({ level }: Pick<PublicBatch, 'level'>) => level?.toUpperCase() || 'ALL LEVELS';

export const formatBatchTime = ({ starts_at, ends_at }: Pick<PublicBatch, 'starts_at' | 'ends_at'>) =>
  starts_at && ends_at ? `${clockText(starts_at)} – ${clockText(ends_at)}` : UNSCHEDULED;

export const formatBatchDays = ({ recurring_days }: Pick<PublicBatch, 'recurring_days'>) =>
  recurring_days.join(', ') || 'Days to be confirmed';

export const formatVenueName = (venue: PublicBatch['venue']) => venue?.name ?? NO_VENUE;

export const formatVenueAddress = (venue: PublicBatch['venue']) =>
  venue
    ? joinTexts([venue.address_line_1, venue.address_line_2, venue.city, venue.state, venue.postal_code])
    : NO_VENUE;

/** "Mon, Wed • 18:00 - 19:30" with its times as people say them. */
export const formatBatchScheduleSummary = (summary: string | null | undefined) =>
  summary?.trim() ? summary.replaceAll(/\b([01]\d|2[0-3]):[0-5]\d\b/g, clockText) : UNSCHEDULED;

/** "18:30:00" is "6:30 PM". */
export function clockText(time: string) {
  const [hours = '', minutes = '00'] = time.split(':');
  const hour = Number(hours);
  return Number.isFinite(hour) ? `${hour % 12 || 12}:${minutes} ${hour < 12 ? 'AM' : 'PM'}` : time;
}
