import { type AnnouncementPriority } from '@/core/api/records/announcement';
import { lookUp } from '@/core/lookUp';
import { Tag, type TagTone } from '@/ui/card/Tag';

const tones: Partial<Record<AnnouncementPriority, TagTone>> = { important: 'warning', urgent: 'danger' };

export const priorityTone = (priority: AnnouncementPriority) => lookUp(tones, priority) ?? 'neutral';

/** Absent where nothing presses. */
export const PriorityTag = ({ priority }: { priority: AnnouncementPriority }) =>
  priority !== 'normal' && <Tag tone={priorityTone(priority)}>{priority}</Tag>;
