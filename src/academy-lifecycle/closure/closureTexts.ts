import { type ClosurePreview, type ClosureRequest, type ClosureStatus } from '@/core/api/records/academyClosure';
import { formatDate } from '@/core/calendar';
import { lookUp } from '@/core/lookUp';
import { type IconName } from '@/ui/text/Icon';

type StatusTexts = {
  icon: IconName;
  color: 'danger' | 'warning' | 'lime';
  label: string;
  /** What Kevrando has decided stands out among the records. */
  isDecided?: boolean;
};

const endings: Partial<Record<ClosureStatus, StatusTexts & { title: string }>> = {
  rejected: {
    icon: 'close-circle-outline',
    color: 'danger',
    label: 'REJECTED',
    isDecided: true,
    title: 'Closure request rejected',
  },
  cancelled: {
    icon: 'information-outline',
    color: 'warning',
    label: 'CANCELLED',
    title: 'Closure request cancelled',
  },
  completed: {
    icon: 'archive-check-outline',
    color: 'lime',
    label: 'COMPLETED',
    isDecided: true,
    title: 'Academy permanently closed',
  },
};

export const endingOf = ({ status }: ClosureRequest) => lookUp(endings, status);

export const statusTextsOf = (request: ClosureRequest): StatusTexts =>
  endingOf(request) ?? { icon: 'progress-clock', color: 'warning', label: 'IN PROGRESS' };

export const formatDay = (when: string) => formatDate(when, 'D MMM YYYY');

export const countOpenItems = (counts: ClosurePreview['blocker_counts'] = {}) =>
  Object.values(counts).reduce((sum, count) => sum + count, 0);
