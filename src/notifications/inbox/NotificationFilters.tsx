import { ChoiceRow } from '@/ui/form/ChoiceRow';

import { type InboxFilter } from './useInbox';

type NotificationFiltersProps = {
  active: InboxFilter;
  unreadCount: number;
  disabled: boolean;
  onChange: (filter: InboxFilter) => void;
};

export const NotificationFilters = ({ active, unreadCount, disabled, onChange }: NotificationFiltersProps) => (
  <ChoiceRow
    role="tab"
    choices={[
      { value: 'all', label: 'All' },
      { value: 'unread', label: 'Unread', note: unreadCount },
    ]}
    chosen={active}
    onChoose={onChange}
    disabled={disabled}
  />
);
