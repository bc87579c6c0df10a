import { Pressable, StyleSheet, View } from 'react-native';

import { priorityTone } from '@/communication/announcements/PriorityTag';
import { type AnnouncementPriority } from '@/core/api/records/announcement';
import { formatAnnouncementTime, getAnnouncementCategory } from '@/core/domain/announcementTexts';
import { lookUp } from '@/core/lookUp';
import { TextButton } from '@/ui/button/TextButton';
import { Card } from '@/ui/card/Card';
import { Tag } from '@/ui/card/Tag';
import { Icon, type IconName } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { type AnnouncementRow, isLong } from './announcementRows';

const priorityLabels: Partial<Record<AnnouncementPriority, string>> = { important: 'Important', urgent: '! Urgent' };

type AnnouncementCardProps = {
  row: AnnouncementRow;
  now: Date;
  onOpen: (row: AnnouncementRow) => void;
  /** Shows the whole message, or two lines of it again. */
  onToggle: (row: AnnouncementRow) => void;
};

export function AnnouncementCard({ row, now, onOpen, onToggle }: AnnouncementCardProps) {
  const { announcement, status, audience, isExpanded } = row;
  const { title, body, priority, published_at } = announcement;
  const category = getAnnouncementCategory(announcement);
  const isPublished = status === 'published';
  return (
    <Card style={[styles.card, isPublished && styles.published]}>
      {/* Behind the rest, so that the toggle stays a button of its own. */}
      <Pressable
        role="button"
        aria-label={`Open ${title}`}
        onPress={() => onOpen(row)}
        style={({ pressed }) => [StyleSheet.absoluteFill, pressed && styles.pressed]}
      />
      <View style={styles.content}>
        <View style={styles.tags}>
          {category ? <Tag>{category}</Tag> : null}
          <Tag tone={isPublished ? 'accent' : 'neutral'} icon={isPublished ? 'check-circle-outline' : 'file-outline'}>
            {status}
          </Tag>
          <Tag tone={priorityTone(priority)}>{lookUp(priorityLabels, priority) ?? 'Normal'}</Tag>
        </View>
        <Text look="cardTitle">{title}</Text>
        <Text look="cardText" numberOfLines={isExpanded ? undefined : 2}>
          {body || 'No message content available.'}
        </Text>
      </View>
      {isLong(body) && (
        <TextButton
          aria-label={isExpanded ? 'Show less announcement text' : 'Show full announcement text'}
          icon={isExpanded ? 'chevron-up' : 'chevron-down'}
          onPress={() => onToggle(row)}
          style={styles.toggle}
        >
          {isExpanded ? 'Show less' : 'Show more'}
        </TextButton>
      )}
      <View style={styles.foot}>
        <Fact icon={audience.icon}>{audience.text}</Fact>
        <Fact icon="calendar-blank-outline">
          {published_at ? formatAnnouncementTime(published_at, now) : 'Not published'}
        </Fact>
      </View>
    </Card>
  );
}

const Fact = ({ icon, children }: { icon: IconName; children: string }) => (
  <View style={styles.fact}>
    <Icon name={icon} size={16} color={colors.muted} />
    <Text look="caption" numberOfLines={1} adjustsFontSizeToFit={false} style={styles.text}>
      {children}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  card: { gap: spacing.md, borderLeftWidth: 4, borderLeftColor: colors.mutedDark },
  published: { borderLeftColor: colors.lime },
  pressed: { backgroundColor: colors.surfaceMuted },
  content: { gap: spacing.sm, pointerEvents: 'none' },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  toggle: { alignSelf: 'flex-start' },
  foot: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: spacing.md,
    rowGap: spacing.xs,
    paddingTop: spacing.md,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.border,
    pointerEvents: 'none',
  },
  fact: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%', gap: spacing.xs },
  text: { flexShrink: 1 },
});
