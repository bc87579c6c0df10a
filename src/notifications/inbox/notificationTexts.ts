import { type Notification, type NotificationType } from '@/core/api/records/notification';
import { type StaffInvitationStatus } from '@/core/api/records/staff';
import { type ParticipantStatus } from '@/core/api/records/tournament';
import { formatDate, startOfWeek, timeSince, toIsoDate } from '@/core/calendar';
import { groupBy } from '@/core/domain/lists';
import { lookUp } from '@/core/lookUp';
import { type IconName } from '@/ui/text/Icon';

const icons: Record<NotificationType, IconName> = {
  announcement: 'bullhorn-outline',
  academy_review_update: 'shield-check-outline',
  academy_review_received: 'star-outline',
  academy_closure_update: 'office-building-remove-outline',
  staff_access_update: 'account-key-outline',
  payment_success: 'cash-check',
  cash_payment_requested: 'cash-clock',
  payment_failed: 'cash-remove',
  payment_refunded: 'cash-refund',
  enrollment_active: 'dumbbell',
  enrollment_validity_adjusted: 'calendar-edit',
  enrollment_low_sessions: 'alert-circle-outline',
  attendance_marked: 'calendar-check-outline',
  attendance_removed: 'calendar-remove-outline',
  batch_assignment_update: 'account-switch-outline',
  tournament_registered: 'tennis',
  tournament_cancelled: 'calendar-remove-outline',
  tournament_invitation: 'account-plus-outline',
  tournament_invitation_update: 'account-check-outline',
  tournament_reminder: 'alarm',
  tournament_schedule_updated: 'calendar-sync-outline',
  attendance_correction_update: 'clipboard-check-outline',
  attendance_correction_submitted: 'clipboard-alert-outline',
  payout_update: 'bank-transfer-out',
  commission_rule_changed: 'percent-outline',
  support_update: 'lifebuoy',
  account_handover_available: 'account-key-outline',
  account_handover_update: 'account-switch-outline',
};

export function getNotificationIcon({ title, notification_type }: Notification): IconName {
  if (/approved/i.test(title)) return 'check-circle-outline';
  return lookUp(icons, notification_type) ?? 'bell-outline';
}

export const getNotificationBadge = ({ title, body }: Notification) =>
  /important|holiday/i.test(`${title} ${body}`) ? 'Important' : '';

const ctaLabels: Partial<Record<NotificationType, string>> = {
  account_handover_available: 'Review Handover',
  account_handover_update: 'Review Handover',
  batch_assignment_update: 'View Plan',
  enrollment_low_sessions: 'Renew Plan',
  attendance_marked: 'View Attendance',
  attendance_removed: 'View Attendance',
};

export const getCtaLabel = (notification: Notification) =>
  lookUp(ctaLabels, notification.notification_type) ??
  (isTournamentInvitationNotification(notification) ? 'Respond' : '');

export const isTournamentInvitationNotification = ({ related_entity_type }: Notification) =>
  related_entity_type === 'tournament_entry_invitation';
export const isStaffInvitationNotification = ({ related_entity_type }: Notification) =>
  related_entity_type === 'staff_invitation';

const invitationLabels: Record<ParticipantStatus, string> = {
  pending: '',
  accepted: 'Responded',
  declined: 'Responded',
  cancelled: 'Responded',
};
const staffInvitationLabels: Record<StaffInvitationStatus, string> = {
  pending: '',
  accepted: 'Invite accepted',
  declined: 'Invite rejected',
  revoked: 'Invite withdrawn',
  expired: 'Invite expired',
};

export type InvitationKind = 'tournament' | 'staff';

/** The invitation in a notification: whether it can be answered here, and how an answered one reads. */
export function invitationIn(notification: Notification) {
  const kind: InvitationKind | undefined = isTournamentInvitationNotification(notification)
    ? 'tournament'
    : isStaffInvitationNotification(notification)
      ? 'staff'
      : undefined;
  if (!kind) return undefined;
  const labels = kind === 'staff' ? staffInvitationLabels : invitationLabels;
  const label = lookUp(labels, notification.related_entity_status ?? '');
  // A tournament's invitation whose state nobody knows can be answered for as long as it is new.
  const isOpen = label === '' || (kind === 'tournament' && label === undefined && notification.read_at == null);
  return { kind, isOpen, label };
}

/** "5m ago", "3h ago", "Yesterday", "Mar 5" */
export function formatRelativeTime(createdAt: string, now: Date) {
  const minutes = timeSince(createdAt, 'minute', now);
  const hours = minutes / 60;
  const count = (units: number) => Math.max(1, Math.round(units));
  if (hours < 1) return `${count(minutes)}m ago`;
  if (hours < 24) return `${count(hours)}h ago`;
  return hours < 48 ? 'Yesterday' : formatDate(createdAt, 'MMM D');
}

export type NotificationSection = { title: string; data: Notification[] };

/** Each in the order given. */
export function buildNotificationSections(notifications: Notification[], now: Date): NotificationSection[] {
  const monday = startOfWeek(now);
  const sectionOf = ({ created_at }: Notification) => {
    const created = new Date(created_at);
    if (!(created >= monday)) return 'EARLIER';
    if (toIsoDate(created) === toIsoDate(now)) return 'TODAY';
    return created <= now ? 'THIS WEEK' : 'EARLIER';
  };
  const sections = groupBy<Notification, string>(notifications, sectionOf);
  return ['TODAY', 'THIS WEEK', 'EARLIER'].flatMap((title) => {
    const data = sections.get(title);
    return data ? [{ title, data }] : [];
  });
}
