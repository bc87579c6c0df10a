/*
 * Draws one attendance entry as a card with date, batch and status. It decides nothing about
 * looks: icon and tone come from the caller, who has to match the tone to the status shown in the
 * tag.
 */
import { type ReactNode } from 'react';

import { type AttendanceEntry } from '@/core/api/records/playerHistory';
import { formatDate } from '@/core/calendar';
import { Card } from '@/ui/card/Card';
import { IconTile } from '@/ui/card/IconTile';
import { ItemRow } from '@/ui/card/ItemRow';
import { Tag, type TagTone } from '@/ui/card/Tag';
import { type IconName } from '@/ui/text/Icon';

type AttendanceRowProps = {
  /**
   * The title joins the day of the session with the clock time of the mark, not of the training.
   */
  mark: AttendanceEntry;
  icon: IconName;
  tone: TagTone;
  /** Below the batch. */
  note?: ReactNode;
};

/** A session of a plan, and how the player was marked in it. */
export const AttendanceRow = ({ mark, icon, tone, note }: AttendanceRowProps) => (
  <Card>
    <ItemRow
      lead={<IconTile icon={icon} />}
      title={`${formatDate(mark.session_date, 'MMM DD, YYYY').toUpperCase()} • ${formatDate(mark.marked_at, 'HH:mm')}`}
      subtitle={mark.batch_name}
      note={note}
    >
      <Tag tone={tone}>{mark.status}</Tag>
    </ItemRow>
  </Card>
);
