import { StyleSheet, View } from 'react-native';

import { TextButton } from '@/ui/button/TextButton';
import { LabelText } from '@/ui/text/LabelText';
import { spacing } from '@/ui/theme/theme';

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
    <LabelText role="heading" color="muted">
      {section.title}
    </LabelText>
    {showMarkAll && (
      <TextButton icon="check-all" disabled={isMarkingAllRead} onPress={onMarkAllRead}>
        {isMarkingAllRead ? 'MARKING...' : 'MARK ALL AS READ'}
      </TextButton>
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
});
