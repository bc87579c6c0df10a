import { changeBatch } from '@/academy-plans/shared/changeBatch';
import { deletion, type LifecycleStep } from '@/academy-plans/shared/useLifecycle';
import { operationsApi } from '@/core/api/operationsApi';
import { type Batch } from '@/core/api/records/batch';
import { type Option } from '@/ui/overlay/OptionsMenu';

type Step = LifecycleStep<Batch> & Pick<Option, 'icon'> & { isFinal?: boolean };

const deactivate: Step = {
  icon: 'archive-arrow-down-outline',
  label: 'Deactivate batch',
  question: 'Deactivate batch?',
  explain: (name) =>
    `Deactivate ${name}? It will be hidden from active attendance, while its existing history remains available.`,
  confirmLabel: 'Deactivate',
  destructive: true,
  send: (academyId, batchId, accessToken) => changeBatch(academyId, batchId, { is_active: false }, accessToken),
  news: (name) => `${name} is hidden from active attendance while its history remains safe.`,
};

const reactivate: Step = {
  icon: 'restore',
  label: 'Reactivate batch',
  question: 'Reactivate batch?',
  explain: (name) => `Reactivate ${name}? It will return to active attendance screens.`,
  confirmLabel: 'Reactivate',
  send: (academyId, batchId, accessToken) => changeBatch(academyId, batchId, { is_active: true }, accessToken),
  news: (name) => `${name} is available for attendance again.`,
};

const deletePermanently: Step = {
  icon: 'trash-can-outline',
  label: 'Delete permanently',
  question: 'Delete batch?',
  explain: (name) => `Permanently delete ${name}? This action cannot be undone.`,
  confirmLabel: 'Delete permanently',
  destructive: true,
  isFinal: true,
  send: deletion(operationsApi.deleteBatch),
  news: (name) => `${name} was permanently removed.`,
};

/** What can be done with a batch as a whole. */
export function lifecycleStepsOf({ is_active, can_delete }: Batch) {
  if (is_active) return [deactivate];
  return can_delete ? [reactivate, deletePermanently] : [reactivate];
}
