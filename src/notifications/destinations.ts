/*
 * Decides which screen a notification opens. An address is first built from the notification's
 * type and related entity, or taken from its link, then held against the list of its edition and
 * the rights to see money. For a signed-in user destinationFor supplies those rights and finally
 * asks whether the session may enter the screen. Whatever fails on this way leads to the inbox.
 */
import { type Notification } from '@/core/api/records/notification';
import { type AppVariant } from '@/core/buildConfig';
import { APP_VARIANT } from '@/core/config';
import { isAdmitted } from '@/core/navigation/access';
import { addressOf } from '@/core/navigation/address';
import { isInternalPath } from '@/core/navigation/parameterKinds';
import { type AuthSession } from '@/core/session/authSession';
import { hasAcademyPermission } from '@/core/session/roles';

/** What leads from a notification to a screen. A push message knows less of it than the inbox. */
export type NotificationSubject = Pick<Notification, 'action_url' | 'academy_id' | 'related_entity_id'> &
  Partial<Pick<Notification, 'related_entity_status' | 'enrollment_id' | 'player_id'>> & {
    /**
     * A plain string, so a type that this code doesn't know is accepted and judged by its related
     * entity or link.
     */
    notification_type: string;
    related_entity_type: string | null;
  };

type DestinationOptions = {
  /** Whose attendance or plan it is when the notification doesn't say so. */
  fallbackPlayerId?: string;
  /**
   * Left out, this and the next count as a missing right.
   */
  canViewFinance?: boolean;
  canManagePayoutAccount?: boolean;
};

/** Where a notification leads that has no screen of its own. */
export const INBOX = '/notifications';

/** What a notification may open. An entry that ends in "/" or "-" stands for all paths that begin with it. */
const openings: Record<AppVariant, string[]> = {
  player: [
    '/adult-account-claim',
    '/announcement/',
    '/correction-request-detail',
    '/correction-requests',
    '/history',
    '/my-plan',
    '/notifications',
    '/plan-details',
    '/player-account-handover',
    '/support-ticket',
    '/tournament/',
    '/tournament-player',
  ],
  partner: [
    '/(coach)/home',
    '/academy-under-review',
    '/academy-closure',
    '/academy-closure-history',
    '/academy-ownership',
    '/announcement/',
    '/coach-',
    '/notifications',
    '/partner-correction-detail',
    '/support-ticket',
    '/staff-invitation',
    '/ownership-transfer',
    '/ownership-transfer-history',
    '/ownership-transfer-record',
    '/partner-',
    '/tournament/',
  ],
};

const handoverTypes = ['account_handover_available', 'account_handover_update'];
/**
 * Tested in both editions, but the screen they lead to is listed only for players.
 */
const attendanceTypes = ['attendance_marked', 'attendance_removed'];
const planTypes = [
  'enrollment_active',
  'enrollment_validity_adjusted',
  'enrollment_low_sessions',
  'payment_failed',
  'payment_refunded',
];

/** The screen that the notification opens for this user, or the inbox. */
export function destinationFor(notification: NotificationSubject, session: AuthSession | undefined) {
  // The rights are looked up for each call, so they follow the session that is passed in.
  const address = resolveNotificationDestination(notification, APP_VARIANT, {
    fallbackPlayerId: session?.playerId,
    canViewFinance: hasAcademyPermission(session, 'view_revenue_payments'),
    canManagePayoutAccount: hasAcademyPermission(session, 'manage_payout_account'),
  });
  // The earlier checks know the edition and two rights; this one weighs the session against the
  // final address.
  return isAdmitted(session, APP_VARIANT, address) ? address : INBOX;
}

export const resolveNotificationDestination = (
  notification: NotificationSubject,
  edition: AppVariant,
  options: DestinationOptions = {},
) =>
  resolveNotificationActionUrl(
    getNotificationActionUrl(notification, edition, options.fallbackPlayerId),
    edition,
    options,
  );

/** What the notification is about decides, before the link that it carries. */
export function getNotificationActionUrl(
  notification: NotificationSubject,
  edition: AppVariant,
  fallbackPlayerId?: string,
): string | undefined {
  const {
    notification_type: type,
    related_entity_type: relatedType,
    related_entity_id: relatedId,
    academy_id: academyId,
  } = notification;
  const link = notification.action_url ?? undefined;
  const isPlayerEdition = edition === 'player';
  // Cuts out the query alone: "/my-plan?enrollmentId=e%2F1&playerId=p#end" gives "e/1" and "p",
  // already decoded. Without a link there are simply no parameters.
  const linked = new URLSearchParams(link?.split('?')[1]?.split('#')[0]);
  // The notification's own field goes first, then a related enrollment, then the link.
  const enrollmentId =
    notification.enrollment_id || (relatedType === 'enrollment' && relatedId) || linked.get('enrollmentId');
  // The signed-in player is assumed only in the player edition and only for a known enrollment. A
  // handover notice without a player therefore doesn't get the reader's own id and ends in the
  // inbox.
  const playerId =
    notification.player_id ||
    linked.get('playerId') ||
    (isPlayerEdition && enrollmentId ? fallbackPlayerId : undefined);
  // Usable only as a pair; with one id missing it is falsy.
  const ofPlayer = playerId && enrollmentId && { playerId, enrollmentId };

  // Here the link wins over the address that could be built, unlike in the branches below.
  if (isPlayerEdition && handoverTypes.includes(type)) {
    return link || (playerId ? addressOf({ pathname: '/player-account-handover', params: { playerId } }) : undefined);
  }
  // Returns even without the ids, so the link of an attendance notification is never followed.
  if (attendanceTypes.includes(type))
    return ofPlayer ? addressOf({ pathname: '/history', params: ofPlayer }) : undefined;
  // Without both ids this is passed over, and a bare "/my-plan" link can still be used by the
  // switch.
  if (isPlayerEdition && ofPlayer && planTypes.includes(type))
    return addressOf({ pathname: '/plan-details', params: ofPlayer });

  switch (relatedType) {
    case 'attendance_correction_request': {
      if (!relatedId) return link;
      const screen = isPlayerEdition ? '/correction-request-detail' : '/partner-correction-detail';
      return addressOf({ pathname: screen, params: { requestId: relatedId } });
    }
    case 'academy_closure_request':
      // Both ids are required, and the link is no substitute for them.
      return relatedId && academyId
        ? addressOf({ pathname: '/academy-closure', params: { academyId, closureRequestId: relatedId } })
        : undefined;
    case 'academy_ownership_transfer_request':
      return academyId ? addressOf({ pathname: '/academy-ownership', params: { academyId } }) : undefined;
    case 'academy_ownership_transfer': {
      if (!relatedId) return undefined;
      // The screen for answering needs a pending transfer and a link to that very path. An unknown
      // or settled status leads to the record instead.
      const isOpen = notification.related_entity_status === 'pending' && pathOf(link ?? '') === '/ownership-transfer';
      const screen = isOpen ? '/ownership-transfer' : '/ownership-transfer-record';
      // Only the id is carried over; other parameters of the link are dropped.
      return addressOf({ pathname: screen, params: { transferId: relatedId } });
    }
    default:
      return link;
  }
}

/** The address, if a notification may open it; else the inbox. */
export function resolveNotificationActionUrl(
  address: string | undefined,
  edition: AppVariant,
  { canViewFinance, canManagePayoutAccount }: DestinationOptions = {},
) {
  if (typeof address !== 'string' || !isInternalPath(address)) return INBOX;
  const path = pathOf(address);
  // "/coach-" admits "/coach-roster", while "/ownership-transfer" admits just itself, which is why
  // its history and record have entries of their own.
  const isListed = openings[edition].some((entry) => (/[/-]$/.test(entry) ? path.startsWith(entry) : path === entry));
  // The entry "/partner-" admits these paths too, so they have to be taken out again for those
  // without the right. The comparison uses the bare path, so a query such as "?from=/x" doesn't
  // get around it.
  const isWithheld =
    edition === 'partner' &&
    ((['/partner-payments', '/partner-cash-requests'].includes(path) && !canViewFinance) ||
      (path === '/partner-payout-account' && !canManagePayoutAccount));
  // Returns the whole address, with the query and fragment that were left aside for the
  // comparison.
  return isListed && !isWithheld ? address : INBOX;
}

/**
 * Splitting always yields a first part, so an address without query or fragment comes back whole.
 */
const pathOf = (address: string) => address.split(/[?#]/)[0]!;
