import { Pressable, StyleSheet, View } from 'react-native';

import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, fonts, spacing } from '@/ui/theme/theme';

import { type NotificationSection } from './notificationTexts';

type NotificationSectionHeaderProps = {
  section: Pick<NotificationSection, 'title'>;
  showMarkAll: boolean;
  isMarkingAllRead: boolean;
  onMarkAllRead: () => void;
};

export const NotificationSectionHeader = ({
  section,
  showMarkAll,
  isMarkingAllRead,
  onMarkAllRead,
}: NotificationSectionHeaderProps) => (
  <View style={styles.header}>
    <Text role="heading" style={styles.title}>
      {section.title}
    </Text>
    {showMarkAll && (
      <Pressable
        role="button"
        disabled={isMarkingAllRead}
        hitSlop={14}
        onPress={onMarkAllRead}
        style={({ pressed }) => [styles.action, (pressed || isMarkingAllRead) && styles.pressed]}
      >
        <Icon name="check-all" size={16} color={colors.lime} />
        <Text style={styles.label}>{isMarkingAllRead ? 'MARKING...' : 'MARK ALL AS READ'}</Text>
      </Pressable>
    )}
  </View>
);

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.md,
    minHeight: 24,
    paddingTop: spacing.xl,
    paddingBottom: spacing.sm,
  },
  title: { color: colors.muted, fontFamily: fonts.heading, fontSize: 11, letterSpacing: 1.4 },
  action: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  pressed: { opacity: 0.6 },
  label: { color: colors.lime, fontFamily: fonts.heading, fontSize: 11, letterSpacing: 0.8 },
});
