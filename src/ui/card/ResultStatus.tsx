import { StyleSheet, View } from 'react-native';

import { BodyText } from '@/ui/text/BodyText';
import { DisplayText } from '@/ui/text/DisplayText';
import { Icon, type IconName } from '@/ui/text/Icon';
import { colors, spacing } from '@/ui/theme/theme';

type ResultStatusProps = {
  icon: IconName;
  color: 'lime' | 'warning' | 'danger' | 'text';
  title: string;
  children: string;
  /** Leaves more room for what follows. */
  isCompact?: boolean;
  /** The title has the colour of the icon. */
  isTitleColored?: boolean;
};

/** What has become of something that was sent or paid, to be seen from afar. */
export const ResultStatus = ({ icon, color, title, children, isCompact, isTitleColored }: ResultStatusProps) => (
  <View role="status" style={[styles.status, isCompact && styles.compact]}>
    <Icon name={icon} size={isCompact ? 52 : 84} color={colors[color]} />
    <DisplayText
      look={isCompact ? 'heading' : 'display'}
      color={isTitleColored ? color : undefined}
      style={styles.text}
    >
      {title}
    </DisplayText>
    <BodyText style={styles.text}>{children}</BodyText>
  </View>
);

const styles = StyleSheet.create({
  status: { alignItems: 'center', gap: spacing.md, paddingVertical: spacing.lg },
  compact: { gap: spacing.sm, paddingVertical: spacing.sm },
  text: { textAlign: 'center' },
});
