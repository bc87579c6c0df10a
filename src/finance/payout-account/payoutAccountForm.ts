/*
 * Turns a stored payout account into form values, judges them, and builds the request from them.
 * The flag entersNumber ties the steps together: it is set from the stored account and decides
 * whether the number is checked and sent. Spaces, hyphens and small letters stay in the form and
 * are cleaned by the same helpers for the check and for the request, so what was checked is what
 * is sent.
 */
import {
  type PayoutAccount,
  type PayoutAccountSubmission,
  type PayoutAccountType,
  type VerificationDocumentType,
} from '@/core/api/records/payoutAccount';
import { type PickedImageUpload } from '@/core/device/pickedImage';
import { textOrNull } from '@/core/format';

export type PayoutAccountForm = {
  holderName: string;
  /** The stored number is replaced, or there is none to keep. */
  entersNumber: boolean;
  number: string;
  numberAgain: string;
  ifsc: string;
  bankName: string;
  accountType: PayoutAccountType;
  documentType: VerificationDocumentType;
  /**
   * Never filled from the stored account, so every submission needs a fresh photo.
   */
  proof: PickedImageUpload | undefined;
  isDeclared: boolean;
};

/** A number is kept together with its proof. A handover of the academy takes that away. */
export const keptNumberOf = (account: PayoutAccount | null) =>
  account?.verification_document_url ? account.masked_account_number : undefined;

/**
 * The masked number is not copied into the number fields, since it could not be sent back as a
 * real one.
 */
export const payoutAccountFormOf = (account: PayoutAccount | null): PayoutAccountForm => ({
  holderName: account?.account_holder_name ?? '',
  entersNumber: keptNumberOf(account) === undefined,
  number: '',
  numberAgain: '',
  ifsc: account?.ifsc_code ?? '',
  bankName: account?.bank_name ?? '',
  accountType: account?.account_type ?? 'savings',
  documentType: account?.verification_document_type ?? 'cancelled_cheque',
  proof: undefined,
  isDeclared: false,
});

/** As people write it in groups. */
const digitsOf = (number: string) => number.replaceAll(/[\s-]/g, '');

const ifscOf = ({ ifsc }: PayoutAccountForm) => ifsc.trim().toUpperCase();

/**
 * Returns the first complaint in the order of the fields, or undefined when the form can be sent.
 */
export function payoutAccountComplaint(form: PayoutAccountForm) {
  const { holderName, entersNumber, number, numberAgain, proof, isDeclared } = form;
  if (holderName.trim().length < 2) return 'Enter the account holder name as it appears on the bank account.';
  // Counts digits after cleaning, so "1234 5678" is too short with 8. A letter or other sign
  // survives the cleaning and fails the pattern.
  if (entersNumber && !/^\d{9,18}$/.test(digitsOf(number))) {
    return 'Enter a valid bank account number containing 9 to 18 digits.';
  }
  // Compares the cleaned forms: "4022 0011-8765" matches "402200118765".
  if (entersNumber && digitsOf(number) !== digitsOf(numberAgain)) return 'The bank account numbers do not match.';
  // Four letters, a zero, then six letters or digits, as in "DECN0004022".
  if (!/^[A-Z]{4}0[A-Z0-9]{6}$/.test(ifscOf(form))) return 'Enter a valid 11-character IFSC code.';
  if (!proof) return 'Upload a clear cancelled cheque or recent bank statement.';
  return isDeclared ? undefined : 'Confirm that the payout account belongs to the academy or its authorized owner.';
}

/** Of a form without a complaint. */
export function payoutAccountSubmission(form: PayoutAccountForm): PayoutAccountSubmission {
  // Relies on payoutAccountComplaint having returned undefined, which also justifies the fixed
  // declaration_accepted below. Spreading false adds nothing, so a kept number leaves both number
  // keys out.
  const proof = form.proof!;
  return {
    account_holder_name: form.holderName.trim(),
    ...(form.entersNumber && {
      account_number: digitsOf(form.number),
      account_number_confirmation: digitsOf(form.numberAgain),
    }),
    ifsc_code: ifscOf(form),
    bank_name: textOrNull(form.bankName),
    account_type: form.accountType,
    verification_document_type: form.documentType,
    verification_document_name: proof.fileName,
    verification_document_content_type: proof.contentType,
    verification_document_base64: proof.base64,
    declaration_accepted: true,
  };
}
