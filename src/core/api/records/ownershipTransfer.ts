/** What becomes of the owner who gives an academy away. */
export type PreviousOwnerAction = 'remove' | 'academy_admin';

/** Whether the owner may ask support to transfer the academy. */
export type OwnershipTransferReadiness = {
  academy_name: string;
  can_request: boolean;
  has_pending_request: boolean;
  blockers: string[];
  warnings: string[];
  /** The transfer leaves them untouched. */
  other_owned_academies: { academy_id: string; academy_name: string }[];
};

export type OwnershipTransferRequestStatus =
  | 'requested'
  | 'approved'
  | 'completed'
  | 'rejected'
  | 'declined'
  | 'cancelled'
  | 'expired';

/** An owner's request to support; support answers it with an `OwnershipTransfer`. */
export type OwnershipTransferRequest = {
  id: string;
  academy_name: string;
  recipient_full_name: string;
  recipient_email: string;
  recipient_phone: string;
  previous_owner_action: PreviousOwnerAction;
  reason: string;
  status: OwnershipTransferRequestStatus;
  requested_at: string;
  created_at: string;
  outcome_reason: string | null;
};

export type NewOwnershipTransferRequest = Pick<
  OwnershipTransferRequest,
  'recipient_full_name' | 'recipient_email' | 'recipient_phone' | 'previous_owner_action' | 'reason'
>;

export type OwnershipTransferStatus = 'pending' | 'completed' | 'declined' | 'cancelled' | 'expired';

/** What the backend recommends to the signed-in user next. */
export type OwnershipRecommendedAction = 'review_invitation' | 'open_academy' | 'open_workspace' | 'account_options';

/** An invitation to own an academy, as its recipient or the previous owner sees it. */
export type OwnershipTransfer = {
  id: string;
  academy_name: string;
  display_status: OwnershipTransferStatus;
  previous_owner_name: string;
  invited_name: string;
  invited_email: string | null;
  invited_phone: string | null;
  previous_owner_action: PreviousOwnerAction;
  reason: string | null;
  outcome_reason: string | null;
  created_at: string;
  completed_at: string | null;
  /** Also the time of a decline. */
  cancelled_at: string | null;
  expires_at: string;
  recommended_action: OwnershipRecommendedAction | null;
  recommended_academy_id: string | null;
  recommended_academy_name: string | null;
};

export type RecipientAccountType = 'new_user' | 'coach' | 'academy_admin' | 'academy_owner' | 'ineligible';

/** The invitation before it is answered. */
export type OwnershipTransferPreview = {
  academy_name: string;
  previous_owner_name: string;
  invited_name: string;
  invited_email: string | null;
  invited_phone: string | null;
  recipient_account_type: RecipientAccountType;
  /** The invited contact has a login already. */
  has_account: boolean;
  previous_owner_action: PreviousOwnerAction;
  expires_at: string;
  requires_payout_reverification: boolean;
};

export type OwnershipTransferResult = {
  /** None after a decline. */
  academy_id?: string;
  message: string;
};
