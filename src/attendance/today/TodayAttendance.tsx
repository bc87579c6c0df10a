import { type ReactNode } from 'react';

import { type BatchFilter, isFound } from '@/attendance/shared/batchFilter';
import { type TodayBatchRow } from '@/attendance/shared/todayBatches';
import { useOpenAttendance } from '@/attendance/shared/useOpenAttendance';
import { type useTodayBatches } from '@/attendance/shared/useTodayBatches';
import { useTime } from '@/core/data/useTime';
import { Figures } from '@/ui/card/Figures';
import { ListScreen } from '@/ui/screen/ListScreen';

import { TodayBatchCard } from './TodayBatchCard';

type TodayAttendanceProps = {
  top: ReactNode;
  filters: ReactNode;
  filter: BatchFilter;
  today: ReturnType<typeof useTodayBatches>;
  rows: TodayBatchRow[];
};

export function TodayAttendance({ top, filters, filter, today, rows }: TodayAttendanceProps) {
  const { open, openingId, load } = useOpenAttendance(today);
  const now = useTime();
  const marks = rows.flatMap(({ attendance }) => attendance);
  const players = new Set(marks.map(({ enrollment_id }) => enrollment_id));
  return (
    <ListScreen
      load={load}
      items={rows.filter(({ batch, sport }) => isFound(batch.name, sport, filter))}
      keyOf={({ batch }) => batch.id}
      renderItem={(row) => <TodayBatchCard row={row} now={now} openingId={openingId} onOpen={open} />}
      loading={{ icon: 'timer-sand', title: 'Loading attendance', body: "Preparing today's academy batches." }}
      failure={{ title: 'Could not load attendance', retryLabel: 'Retry' }}
      empty={rows.length === 0 ? noBatches : noneFound}
    >
      {top}
      <Figures
        figures={[
          { label: 'Total check-ins', value: today.data && marks.length, color: 'lime' },
          { label: 'Unique players', value: today.data && players.size },
          { label: 'Active batches', value: today.data && rows.length },
        ]}
      />
      {filters}
    </ListScreen>
  );
}

const noBatches = {
  icon: 'account-group-outline',
  title: 'No active batches yet',
  body: 'Active academy batches will appear here for daily attendance.',
} as const;
const noneFound = {
  icon: 'magnify',
  title: 'No batches found',
  body: 'Try another batch name or sport filter.',
} as const;
