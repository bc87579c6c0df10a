import { LEAST_REASON } from '@/academy-lifecycle/shared/leastReason';
import { type NewOwnershipTransferRequest, type PreviousOwnerAction } from '@/core/api/records/ownershipTransfer';

export type TransferForm = {
  name: string;
  email: string;
  phone: string;
  /** Nothing is chosen for the owner. */
  access: PreviousOwnerAction | undefined;
  reason: string;
};

export const emptyTransferForm: TransferForm = { name: '', email: '', phone: '', access: undefined, reason: '' };

/** The backend judges the contacts. */
export const isTransferComplete = ({ name, email, phone, access, reason }: TransferForm) =>
  [name, email, phone].every((text) => text.trim()) && access !== undefined && reason.trim().length >= LEAST_REASON;

/** Of a complete form. */
export const transferRequestOf = ({
  name,
  email,
  phone,
  access,
  reason,
}: TransferForm): NewOwnershipTransferRequest => ({
  recipient_full_name: name.trim(),
  recipient_email: email.trim(),
  recipient_phone: phone.trim(),
  previous_owner_action: access!,
  reason: reason.trim(),
});
