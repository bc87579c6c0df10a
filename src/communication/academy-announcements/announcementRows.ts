import { type Branch } from '@/core/api/records/academy';
import { type Announcement, type AnnouncementAudience } from '@/core/api/records/announcement';
import { type Batch } from '@/core/api/records/batch';
import { containsText } from '@/core/domain/recordTexts';
import { type IconName } from '@/ui/text/Icon';

export type AnnouncementStatus = 'draft' | 'published' | 'archived';

/** An announcement as its card shows it. */
export type AnnouncementRow = {
  id: string;
  announcement: Announcement;
  status: AnnouncementStatus;
  audience: { icon: IconName; text: string };
  /** Whether the whole message shows. */
  isExpanded: boolean;
};

/** How it stands at that time. A draft stays one, whatever its archive date. */
export function getStatus({ published_at, expires_at }: Announcement, time: Date): AnnouncementStatus {
  if (!published_at) return 'draft';
  return expires_at && Date.parse(expires_at) <= time.getTime() ? 'archived' : 'published';
}

export type Places = { batches: Pick<Batch, 'id' | 'name'>[]; branches: Pick<Branch, 'id' | 'name'>[] };

export function audienceOf(
  { audience_type, batch_id, branch_id }: Announcement,
  { batches, branches }: Places,
): AnnouncementRow['audience'] {
  const nameIn = (places: { id: string; name: string }[], wanted: string | null) =>
    places.find(({ id }) => id === wanted)?.name;
  switch (audience_type) {
    case 'staff':
      return { icon: 'badge-account-outline', text: 'All staff' };
    case 'branch_players':
      return { icon: 'office-building-outline', text: nameIn(branches, branch_id) ?? 'Selected branch' };
    case 'batch_players':
      return { icon: 'calendar-account-outline', text: nameIn(batches, batch_id) ?? 'Selected batch' };
    default:
      return { icon: 'account-group-outline', text: 'All players' };
  }
}

export type AnnouncementFilter = {
  search: string;
  /** Without one, all. */
  status?: AnnouncementStatus;
  audience?: AnnouncementAudience;
};

export const isFound = (
  { announcement: { title, body, audience_type }, status }: Pick<AnnouncementRow, 'announcement' | 'status'>,
  filter: AnnouncementFilter,
) =>
  (filter.status ?? status) === status &&
  (filter.audience ?? audience_type) === audience_type &&
  containsText([title, body], filter.search);

/** Whether a card shows a part of it alone. */
export const isLong = (body: string) => body.trim().length > 120 || body.split('\n').length > 2;
