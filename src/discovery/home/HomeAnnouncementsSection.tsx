import { StyleSheet, View } from 'react-native';

import { AnnouncementUpdateCard } from '@/communication/shared/AnnouncementUpdateCard';
import { type Announcement } from '@/core/api/records/announcement';
import { useTime } from '@/core/data/useTime';
import { IconTile } from '@/ui/card/IconTile';
import { ItemRow } from '@/ui/card/ItemRow';
import { PressableCard } from '@/ui/card/PressableCard';
import { Rail } from '@/ui/card/Rail';
import { LoadingSkeleton } from '@/ui/loading/LoadingSkeleton';
import { AlertText } from '@/ui/text/AlertText';
import { Icon } from '@/ui/text/Icon';
import { LabelText } from '@/ui/text/LabelText';
import { colors, spacing } from '@/ui/theme/theme';

import { HomeSectionHeader } from './HomeSectionHeader';

const from = '/(player)/home';
const CARD_WIDTH = 260;

type HomeAnnouncementsSectionProps = {
  items: Announcement[];
  isLoading: boolean;
  hasFailed: boolean;
  /** Where the announcement itself doesn't name its academy. */
  academyName: (academyId: string) => string | undefined;
  onRetry: () => void;
};

/** Absent when there is nothing to tell. */
export function HomeAnnouncementsSection({
  items,
  isLoading,
  hasFailed,
  academyName,
  onRetry,
}: HomeAnnouncementsSectionProps) {
  const now = useTime();
  if (!isLoading && !hasFailed && items.length === 0) return null;
  return (
    <View style={styles.section}>
      <HomeSectionHeader
        title="Announcements"
        viewAll={
          items.length > 0
            ? { label: 'View all announcements', href: { pathname: '/announcements', params: { from } } }
            : undefined
        }
      />
      <Rail>
        {isLoading && <LoadingSkeleton variant="cards" count={1} style={styles.skeleton} />}
        {hasFailed && <AnnouncementStatusCard onPress={onRetry} />}
        {!isLoading &&
          !hasFailed &&
          items.map((announcement) => (
            <AnnouncementUpdateCard
              key={announcement.id}
              announcement={announcement}
              now={now}
              academyName={academyName(announcement.academy_id)}
              opening={{ from }}
              style={styles.card}
            />
          ))}
      </Rail>
    </View>
  );
}

const AnnouncementStatusCard = ({ onPress }: { onPress: () => void }) => (
  <PressableCard onPress={onPress} style={styles.card}>
    <ItemRow
      lead={<IconTile tinted icon="alert-circle-outline" color="warning" />}
      title={<AlertText look="cardTitle">Could not load updates</AlertText>}
      subtitle="Tap to retry"
    />
    <View style={styles.foot}>
      <LabelText>KEVRANDO</LabelText>
      <Icon name="arrow-right" size={16} color={colors.lime} />
    </View>
  </PressableCard>
);

const styles = StyleSheet.create({
  section: { gap: spacing.md },
  skeleton: { width: CARD_WIDTH },
  card: { gap: spacing.md, width: CARD_WIDTH, minHeight: 132 },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingTop: spacing.md,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.border,
  },
});
