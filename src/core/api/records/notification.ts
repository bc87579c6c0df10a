import { type AppVariant } from '@/core/buildConfig';

export type NotificationType =
  | 'announcement'
  | 'academy_review_update'
  | 'academy_review_received'
  | 'academy_closure_update'
  | 'staff_access_update'
  | 'payment_success'
  | 'cash_payment_requested'
  | 'payment_failed'
  | 'payment_refunded'
  | 'enrollment_active'
  | 'enrollment_validity_adjusted'
  | 'enrollment_low_sessions'
  | 'attendance_marked'
  | 'attendance_removed'
  | 'batch_assignment_update'
  | 'tournament_registered'
  | 'tournament_cancelled'
  | 'tournament_invitation'
  | 'tournament_invitation_update'
  | 'tournament_reminder'
  | 'tournament_schedule_updated'
  | 'attendance_correction_update'
  | 'attendance_correction_submitted'
  | 'payout_update'
  | 'commission_rule_changed'
  | 'support_update'
  | 'account_handover_available'
  | 'account_handover_update';

/** The kind of record that a notification is about. */
export type RelatedEntityType =
  | 'enrollment'
  | 'attendance_correction_request'
  | 'academy_closure_request'
  | 'academy_ownership_transfer_request'
  | 'academy_ownership_transfer'
  | 'staff_invitation'
  | 'tournament_entry_invitation';

/** An item of the inbox. */
export type Notification = {
  id: string;
  /** A later backend may know more types. */
  notification_type: NotificationType;
  title: string;
  body: string;
  created_at: string;
  /** Null while unread. */
  read_at: string | null;
  related_entity_type: RelatedEntityType | null;
  related_entity_id: string | null;
  /** In the words of that record. */
  related_entity_status: string | null;
  /** A route of the app or a web link. */
  action_url: string | null;
  academy_id: string | null;
  enrollment_id: string | null;
  player_id: string | null;
  badge?: string;
  ctaLabel?: string;
};

export type NotificationPage = {
  notifications: Notification[];
  /** Of the whole inbox, whatever the filter. */
  unread_count: number;
  /** Asks for the page after this one. */
  next_cursor: string | null;
  has_more: boolean;
};

/** Where push messages for the signed-in login go. */
export type DeviceRegistration = {
  expo_push_token: string;
  platform: 'android';
  app_variant: AppVariant;
};
