import { type Batch } from '@/core/api/records/batch';
import { Tag } from '@/ui/card/Tag';

/** Who may come to a batch: those whom the academy assigns, or everyone with a plan of its sport. */
export const AccessTag = ({ batch: { attendance_mode } }: { batch: Pick<Batch, 'attendance_mode'> }) =>
  attendance_mode === 'assigned' ? <Tag tone="warning">Assigned</Tag> : <Tag tone="accent">Open</Tag>;
