import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon, type IconName } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, radius, spacing } from '@/ui/theme/theme';

const tones = {
  info: { icon: 'information-outline', color: colors.lime, fill: colors.limeMuted },
  neutral: { icon: 'information-outline', color: colors.textSoft, fill: colors.surfaceMuted },
  warning: { icon: 'alert-outline', color: colors.warning, fill: '#FFCA5C14' },
  danger: { icon: 'alert-circle-outline', color: colors.danger, fill: '#FF885C1F' },
} satisfies Record<string, { icon: IconName; color: string; fill: string }>;

type NoticeProps = {
  title?: string;
  children: string;
  tone?: keyof typeof tones;
  /** In place of the tone's own. */
  icon?: IconName;
  /** At its end: what can be done about it. */
  action?: ReactNode;
};

/** What the user should know before going on. */
export function Notice({ title, children, tone = 'info', icon, action }: NoticeProps) {
  const look = tones[tone];
  return (
    <View role="status" style={[styles.notice, { backgroundColor: look.fill }]}>
      <Icon name={icon ?? look.icon} size={20} color={look.color} />
      <View style={styles.texts}>
        {title && <Text look="cardTitle">{title}</Text>}
        <Text look="cardText">{children}</Text>
      </View>
      {action}
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, padding: spacing.md, borderRadius: radius.sm },
  texts: { flex: 1, gap: 2 },
});
