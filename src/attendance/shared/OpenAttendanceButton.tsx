import { Button } from '@/ui/button/Button';

import { type TodayBatchRow } from './todayBatches';

type OpenAttendanceButtonProps = {
  row: TodayBatchRow;
  /** The batch that opens just now. */
  openingId?: string;
  onOpen: (row: TodayBatchRow) => void;
};

export const OpenAttendanceButton = ({ row, openingId, onOpen }: OpenAttendanceButtonProps) => (
  <Button
    icon="arrow-right"
    aria-label={`Open attendance of ${row.batch.name}`}
    disabled={openingId !== undefined}
    loading={openingId === row.batch.id}
    loadingLabel="Opening..."
    onPress={() => onOpen(row)}
  >
    Open attendance
  </Button>
);
