/**
 * Splits a payout bank account into what is read and what is submitted: the record shows a masked
 * number and a document URL, the submission carries the document's content.
 */
export type PayoutAccountStatus = 'pending_verification' | 'verified' | 'rejected' | 'disabled';

export type PayoutAccountType = 'savings' | 'current';

export type VerificationDocumentType = 'cancelled_cheque' | 'bank_statement';

/** The bank account that receives an academy's payouts. */
export type PayoutAccount = {
  id: string;
  status: PayoutAccountStatus;
  /**
   * A `PayoutRequest` repeats this as `payout_account_verified_at`.
   */
  verified_at: string | null;
  account_holder_name: string;
  masked_account_number: string;
  ifsc_code: string;
  bank_name: string | null;
  account_type: PayoutAccountType | null;
  verification_document_type: VerificationDocumentType | null;
  verification_document_name: string | null;
  verification_document_url: string | null;
  rejection_reason: string | null;
};

export type PayoutAccountSubmission = Pick<PayoutAccount, 'account_holder_name' | 'ifsc_code' | 'bank_name'> & {
  /**
   * Required here, though a stored account may have none.
   */
  account_type: PayoutAccountType;
  /** Digits alone. Sent, with its repetition, when the number is new. */
  account_number?: string;
  account_number_confirmation?: string;
  verification_document_type: VerificationDocumentType;
  verification_document_name: string;
  verification_document_content_type: string;
  /**
   * Base64 turns 3 bytes into 4 characters, so a 3 MB file becomes 4 MB.
   */
  verification_document_base64: string;
  /**
   * A plain boolean doesn't compile here until it is narrowed to true.
   */
  declaration_accepted: true;
};
