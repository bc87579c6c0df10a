import { Figures } from '@/ui/card/Figures';

const twoDigits = (count: number) => String(count).padStart(2, '0');

export const CashRequestSummary = ({ awaiting, total }: { awaiting: number; total: number }) => (
  <Figures
    figures={[
      { label: 'Awaiting action', value: twoDigits(awaiting), color: awaiting > 0 ? 'warning' : undefined },
      { label: 'All requests', value: twoDigits(total) },
    ]}
  />
);
