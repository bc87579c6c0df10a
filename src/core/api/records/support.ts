import { type AppVariant } from '@/core/buildConfig';

/** What a ticket is about. Each edition offers some of them. */
export type SupportCategoryId =
  | 'account_access'
  | 'enrollment'
  | 'payment_refund'
  | 'attendance'
  | 'academy_coach'
  | 'safety_privacy'
  | 'onboarding'
  | 'academy_profile'
  | 'plans_batches'
  | 'staff_access'
  | 'player_attendance'
  | 'payout_bank'
  | 'ownership_permissions'
  | 'safety_fraud'
  | 'tournament'
  | 'technical'
  | 'other';

/** A resolved ticket can be reopened, a closed one can't. */
export type SupportCaseStatus = 'submitted' | 'in_progress' | 'waiting_for_user' | 'resolved' | 'closed';

/** A ticket. */
export type SupportCase = {
  id: string;
  /** The number that the user sees. */
  reference: string;
  category: SupportCategoryId;
  status: SupportCaseStatus;
  /** "normal", or a raised one. */
  priority: string;
  subject: string;
  player_name: string | null;
  academy_name: string | null;
  created_at: string;
  last_message_at: string;
  has_unread: boolean;
  resolution_summary: string | null;
  /** Oldest first. */
  messages: SupportMessage[];
};

export type SupportMessage = {
  id: string;
  author_kind: 'requester' | 'support';
  author_name: string | null;
  body: string;
  created_at: string;
  attachments?: SupportAttachment[];
};

export type SupportAttachment = {
  id: string;
  url: string;
  file_name: string;
};

export type SupportCaseRequest = {
  app_variant: AppVariant;
  category: SupportCategoryId;
  subject: string;
  message: string;
  academy_id?: string;
  player_id?: string;
  /** The record that the ticket is about, such as a "payment_transaction". */
  related_entity_type?: string;
  related_entity_id?: string;
  client_context: SupportClientContext;
};

export type SupportClientContext = {
  app_version: string;
  platform: 'android';
  os_version: string;
  app_variant: AppVariant;
};
