import { ApiError } from '@/core/api/client';
import { operationsApi } from '@/core/api/operationsApi';
import { type IconName } from '@/ui/text/Icon';

type Step = {
  icon: IconName;
  label: string;
  question: string;
  explain: (name: string) => string;
  confirmLabel: string;
  destructive?: boolean;
  send: (academyId: string, batchId: string, accessToken: string) => Promise<unknown>;
  news: (name: string) => string;
};

/** Between running, resting and gone: what a manager is asked, and told afterwards. */
export const lifecycle = {
  deactivate: {
    icon: 'archive-arrow-down-outline',
    label: 'Deactivate batch',
    question: 'Deactivate batch?',
    explain: (name) =>
      `Deactivate ${name}? It will be hidden from active attendance, while its existing history remains available.`,
    confirmLabel: 'Deactivate',
    destructive: true,
    send: (academyId, batchId, accessToken) =>
      operationsApi.updateBatch(academyId, batchId, { is_active: false }, accessToken),
    news: (name) => `${name} is hidden from active attendance while its history remains safe.`,
  },
  reactivate: {
    icon: 'restore',
    label: 'Reactivate batch',
    question: 'Reactivate batch?',
    explain: (name) => `Reactivate ${name}? It will return to active attendance screens.`,
    confirmLabel: 'Reactivate',
    send: (academyId, batchId, accessToken) =>
      operationsApi.updateBatch(academyId, batchId, { is_active: true }, accessToken),
    news: (name) => `${name} is available for attendance again.`,
  },
  delete: {
    icon: 'trash-can-outline',
    label: 'Delete permanently',
    question: 'Delete batch?',
    explain: (name) => `Permanently delete ${name}? This action cannot be undone.`,
    confirmLabel: 'Delete permanently',
    destructive: true,
    send: (academyId, batchId, accessToken) =>
      operationsApi.deleteBatch(academyId, batchId, accessToken).catch((reason) => {
        // An earlier try may have deleted it, although its answer was lost.
        if (!(reason instanceof ApiError && reason.status === 404)) throw reason;
      }),
    news: (name) => `${name} was permanently removed.`,
  },
} satisfies Record<string, Step>;

export type LifecycleStep = keyof typeof lifecycle;
