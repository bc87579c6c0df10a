import { StyleSheet, View } from 'react-native';

import { type Notification } from '@/core/api/records/notification';
import { Button } from '@/ui/button/Button';
import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { CardLine } from '@/ui/card/CardLine';
import { IconTile } from '@/ui/card/IconTile';
import { Tag } from '@/ui/card/Tag';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import {
  formatRelativeTime,
  getCtaLabel,
  getNotificationBadge,
  getNotificationIcon,
  type InvitationKind,
  invitationIn,
} from './notificationTexts';

type NotificationRowProps = {
  notification: Notification;
  now: Date;
  /** The row's place in its section. */
  isFirst: boolean;
  isLast: boolean;
  /** Its invitation is being answered. */
  isProcessing: boolean;
  onPress: () => void;
  onInvitationResponse: (accept: boolean) => void;
  onStaffInvitationResponse: (accept: boolean) => void;
};

export function NotificationRow({
  notification,
  now,
  isFirst,
  isLast,
  isProcessing,
  onPress,
  onInvitationResponse,
  onStaffInvitationResponse,
}: NotificationRowProps) {
  const isUnread = notification.read_at == null;
  const badge = notification.badge ?? getNotificationBadge(notification);
  const invitation = invitationIn(notification);
  const label = invitation?.label || (notification.ctaLabel ?? getCtaLabel(notification));
  const respond = { tournament: onInvitationResponse, staff: onStaffInvitationResponse };

  return (
    <CardLine isFirst={isFirst} isLast={isLast}>
      <DimmingPressable pressedOpacity={0.8} onPress={onPress} style={styles.content}>
        {isUnread && <View role="img" aria-label="Unread" style={styles.dot} />}
        <IconTile small icon={getNotificationIcon(notification)} color={isUnread ? 'lime' : 'textSoft'} />
        <View style={styles.texts}>
          <View style={styles.line}>
            <Text numberOfLines={2} look="cardTitle" color={isUnread ? 'text' : 'textSoft'} style={styles.title}>
              {notification.title}
            </Text>
            <Text look="caption">{formatRelativeTime(notification.created_at, now)}</Text>
          </View>
          <View style={styles.line}>
            <Text numberOfLines={2} look="caption" style={styles.body}>
              {notification.body}
            </Text>
            {badge !== '' && <Tag tone="alarm">{badge}</Tag>}
          </View>
          {!invitation?.isOpen && label !== '' && (
            <Text look="action" style={styles.label}>
              {label}
            </Text>
          )}
        </View>
      </DimmingPressable>
      {/* Not inside of the other button, where a screen reader wouldn't find them. */}
      {invitation?.isOpen && (
        <InvitationButtons kind={invitation.kind} isProcessing={isProcessing} onRespond={respond[invitation.kind]} />
      )}
    </CardLine>
  );
}

type InvitationButtonsProps = { kind: InvitationKind; isProcessing: boolean; onRespond: (accept: boolean) => void };

function InvitationButtons({ kind, isProcessing, onRespond }: InvitationButtonsProps) {
  const ofStaff = kind === 'staff';
  const button = (accept: boolean, label: string | undefined, children: string) => (
    <Button
      small
      tone={accept ? 'lime' : 'ghost'}
      aria-label={label}
      disabled={isProcessing}
      onPress={() => onRespond(accept)}
      style={styles.button}
    >
      {children}
    </Button>
  );
  const waiting = ofStaff ? 'RESPONDING...' : 'SENDING...';
  return (
    <View style={styles.buttons}>
      {button(true, ofStaff ? 'Accept academy staff invite' : undefined, isProcessing ? waiting : 'ACCEPT')}
      {button(false, ofStaff ? 'Reject academy staff invite' : undefined, 'REJECT')}
    </View>
  );
}

const styles = StyleSheet.create({
  content: { flexDirection: 'row', gap: spacing.md, padding: spacing.lg },
  dot: {
    position: 'absolute',
    left: 5,
    top: spacing.lg + 15,
    width: 6,
    height: 6,
    borderRadius: 3,
    backgroundColor: colors.lime,
  },
  texts: { flex: 1, gap: spacing.xs, minWidth: 0 },
  line: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.sm },
  title: { flex: 1, minWidth: 0 },
  body: { flex: 1, minWidth: 0 },
  label: { marginTop: spacing.xs },
  buttons: {
    flexDirection: 'row',
    gap: spacing.sm,
    marginTop: -spacing.xs,
    paddingBottom: spacing.lg,
    paddingRight: spacing.lg,
    // In line with the texts.
    paddingLeft: spacing.lg + 36 + spacing.md,
  },
  // The same for every text, so that neither moves when an answer is sent.
  button: { flexShrink: 1, width: 112 },
});
