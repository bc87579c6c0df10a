import { useRouter } from 'expo-router';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { type Announcement } from '@/core/api/records/announcement';
import {
  formatAnnouncementTime,
  getAnnouncementCategory,
  getAnnouncementPreview,
} from '@/core/domain/announcementTexts';
import { openRoute } from '@/core/navigation/routeHelpers';
import { type RouteParams } from '@/core/navigation/routes';
import { PressableCard } from '@/ui/card/PressableCard';
import { Tag } from '@/ui/card/Tag';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

type AnnouncementUpdateCardProps = {
  announcement: Announcement;
  now: Date;
  /** Where the announcement itself doesn't name its academy. */
  academyName?: string;
  /** How many characters of the message show. */
  previewLength?: number;
  /** What the announcement is opened with. */
  opening: Omit<RouteParams<'/announcement/[id]'>, 'id'>;
  style?: StyleProp<ViewStyle>;
};

/** Says in a few lines what an academy has announced, and opens it. */
export function AnnouncementUpdateCard({
  announcement,
  now,
  academyName = 'Kevrando academy',
  previewLength,
  opening,
  style,
}: AnnouncementUpdateCardProps) {
  const router = useRouter();
  const { id, academy_name, title, published_at } = announcement;
  const category = getAnnouncementCategory(announcement);
  return (
    <PressableCard
      onPress={() => openRoute(router, { pathname: '/announcement/[id]', params: { ...opening, id } })}
      style={[styles.card, style]}
    >
      <View style={styles.top}>
        {category ? <Tag tone="lime">{category}</Tag> : null}
        <Text look="caption" style={styles.time}>
          {formatAnnouncementTime(published_at, now)}
        </Text>
      </View>
      <Text numberOfLines={2} look="cardTitle">
        {title}
      </Text>
      <Text numberOfLines={2} look="caption">
        {`${academy_name ?? academyName} • ${getAnnouncementPreview(announcement, previewLength)}`}
      </Text>
    </PressableCard>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  top: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  time: { marginLeft: 'auto', textTransform: 'uppercase' },
});
