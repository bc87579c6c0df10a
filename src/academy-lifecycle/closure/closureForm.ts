import { LEAST_REASON } from '@/academy-lifecycle/shared/leastReason';
import { type ClosurePreview, type NewClosureRequest } from '@/core/api/records/academyClosure';
import { todayIso } from '@/core/calendar';

export type ClosureForm = {
  reason: string;
  /** "YYYY-MM-DD", or "" while it is typed. */
  lastServiceDate: string;
  name: string;
  password: string;
};

export const newClosureForm = (): ClosureForm => ({
  reason: '',
  lastServiceDate: todayIso(),
  name: '',
  password: '',
});

const LEAST_PASSWORD = 8;

const plain = (name: string) => name.trim().toLocaleLowerCase();

export function closureComplaint(
  { reason, lastServiceDate, name, password }: ClosureForm,
  { academy_name, can_request, request_blockers }: ClosurePreview,
) {
  if (reason.trim().length < LEAST_REASON) return 'Explain why the academy is closing.';
  if (!lastServiceDate) return 'Enter a valid last service date.';
  if (!plain(academy_name) || plain(name) !== plain(academy_name)) {
    return `Type ${academy_name || 'the academy name'} to confirm.`;
  }
  if (password.length < LEAST_PASSWORD) return 'Enter your current password.';
  return can_request ? undefined : (request_blockers[0] ?? 'This academy cannot start closure yet.');
}

export const closureRequestOf = ({ reason, lastServiceDate, name, password }: ClosureForm): NewClosureRequest => ({
  current_password: password,
  confirmation_name: name.trim(),
  reason: reason.trim(),
  last_service_date: lastServiceDate,
});
