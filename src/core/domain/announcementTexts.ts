import { type Announcement, type AnnouncementCategory } from '@/core/api/records/announcement';
import { formatDate, timeSince } from '@/core/calendar';
import { countText } from '@/core/format';
import { lookUp } from '@/core/lookUp';

/** In the order in which they are offered. */
export const announcementCategories = [
  { value: 'general', label: 'General' },
  { value: 'holiday', label: 'Holiday' },
  { value: 'schedule', label: 'Schedule' },
  { value: 'event', label: 'Event' },
  { value: 'maintenance', label: 'Maintenance' },
  { value: 'billing', label: 'Billing' },
  { value: 'emergency', label: 'Emergency' },
] as const satisfies { value: AnnouncementCategory; label: string }[];

/** What an announcement without a category is about. The first that fits counts. */
const topics: [words: RegExp, label: string][] = [
  [/holiday|closed/, 'Holiday'],
  [/class|batch|coach/, 'New class'],
  [/event|tournament|championship/, 'Event'],
  [/facility|court|maintenance/, 'Facility'],
  [/billing|payment|discount/, 'Billing'],
];

export function getAnnouncementCategory({ category, title, body, audience_type }: Announcement) {
  if (category) return announcementCategories.find(({ value }) => value === category)?.label ?? '';
  const text = `${title} ${body}`.toLowerCase();
  return topics.find(([words]) => words.test(text))?.[1] ?? formatAudienceLabel(audience_type);
}

export function getAnnouncementPreview({ body, audience_type }: Announcement, longest = 54) {
  const text = body.trim();
  if (text.length > longest) return `${text.slice(0, longest - 3).trim()}...`;
  return text || formatAudienceLabel(audience_type);
}

const audienceLabels: Partial<Record<string, string>> = {
  batch_players: 'Batch',
  branch_players: 'Branch',
  staff: 'Staff',
};

export const formatAudienceLabel = (audience: string | null | undefined) =>
  lookUp(audienceLabels, audience ?? '') ?? 'Update';

export function formatAnnouncementTime(instant: string | null | undefined, now: Date) {
  if (!instant) return 'Just now';
  const minutes = Math.round(timeSince(instant, 'minute', now));
  if (Number.isNaN(minutes)) return 'Recently';
  if (minutes < 1) return 'Just now';
  if (minutes < 60) return `${minutes} min ago`;
  const hours = Math.round(minutes / 60);
  if (hours < 24) return `${countText(hours, 'hour')} ago`;
  const days = Math.round(hours / 24);
  return days < 4 ? `${countText(days, 'day')} ago` : formatDate(instant, 'MMM D');
}

export function formatAnnouncementDate(instant: string | null | undefined) {
  if (!instant) return 'TODAY';
  return Number.isNaN(Date.parse(instant)) ? 'RECENT' : formatDate(instant, 'MMM D').toUpperCase();
}
