import { LEAST_REASON } from '@/academy-lifecycle/shared/leastReason';
import {
  type NewOwnershipTransferRequest,
  type OwnershipTransferRequest,
  type PreviousOwnerAction,
} from '@/core/api/records/ownershipTransfer';
import { hasDetails } from '@/core/data/mergeDetails';
import { normalizeEmail, normalizeIndianMobile } from '@/core/domain/contacts';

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

const withPlainContacts = <Wish extends NewOwnershipTransferRequest>(wish: Wish) => ({
  ...wish,
  recipient_email: normalizeEmail(wish.recipient_email),
  recipient_phone: normalizeIndianMobile(wish.recipient_phone),
});

/** Whether a request is the one that was wanted, in whatever form the backend keeps its contacts. */
export const hasAsked = (request: OwnershipTransferRequest, wish: NewOwnershipTransferRequest) =>
  hasDetails(withPlainContacts(request), withPlainContacts(wish));
