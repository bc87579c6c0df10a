import { LayoutAnimation } from 'react-native';

import { type CorrectionStatus } from '@/core/api/records/attendance';
import { capitalize } from '@/core/format';
import { ChoiceRow } from '@/ui/form/ChoiceRow';

export type StatusChoice = 'all' | CorrectionStatus;

type StatusFilterProps = {
  statuses: StatusChoice[];
  chosen: StatusChoice;
  onChoose: (status: StatusChoice) => void;
};

export const StatusFilter = ({ statuses, chosen, onChoose }: StatusFilterProps) => (
  <ChoiceRow
    compact
    choices={statuses.map((status) => ({ value: status, label: capitalize(status) }))}
    chosen={chosen}
    onChoose={(status) => {
      LayoutAnimation.easeInEaseOut();
      onChoose(status);
    }}
  />
);
