import {
  type Academy,
  type AcademyOperationalStatus,
  type AcademyRating,
  type Branch,
  type ManageableAcademy,
} from '@/core/api/records/academy';
import { type ClosureRequest } from '@/core/api/records/academyClosure';
import { type NewOwnershipTransferRequest } from '@/core/api/records/ownershipTransfer';

export type AcademyRecord = Omit<Academy, 'average_rating' | 'review_count' | 'primary_branch'> &
  Pick<
    ManageableAcademy,
    | 'license_registration_number'
    | 'license_issuing_authority'
    | 'license_document_name'
    | 'license_document_url'
    | 'approved_at'
    | 'updated_at'
    | 'kyc_notes'
  > & {
    /** What an approved academy wants to change, until that has been reviewed. */
    pending_profile_revision: Partial<AcademyRecord> | null;
    operational_status: AcademyOperationalStatus;
    /** Counts how often the application was handed in. */
    review_submission_version: number;
    /** The main one first. */
    branches: Branch[];
  };

/** Each wish of an owner to close an academy for good stays as it was. */
export type ClosureRecord = Pick<ClosureRequest, 'id' | 'reason' | 'last_service_date' | 'requested_at'> & {
  academy_id: string;
  requested_by_id: string;
  ending: Ending | null;
};

export type Ending = { status: 'rejected' | 'cancelled' | 'completed'; reason: string | null; at: string; by: string };

/** An owner's wish to hand an academy over. Kevrando Support answers it with an invitation. */
export type OwnershipRequestRecord = NewOwnershipTransferRequest & {
  id: string;
  academy_id: string;
  owner_id: string;
  created_at: string;
  /** How it ended before there was an invitation. */
  ending: { status: 'rejected' | 'cancelled'; reason: string | null } | null;
};

/** Invites somebody to own an academy. */
export type OwnershipInvitationRecord = {
  id: string;
  request_id: string;
  /** Comes with the link that is mailed. Whoever has it is taken for the reader of that mail. */
  token: string;
  created_at: string;
  expires_at: string;
  ending: { status: 'completed' | 'declined' | 'cancelled'; at: string; reason: string | null } | null;
};

export type RatingRecord = Pick<AcademyRating, 'id' | 'rating' | 'comment' | 'updated_at'> & {
  player_id: string;
  academy_id: string;
  enrollment_id: string;
};
