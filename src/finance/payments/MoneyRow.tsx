import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { IconTile } from '@/ui/card/IconTile';
import { Tag, type TagTone } from '@/ui/card/Tag';
import { type IconName } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

type MoneyRowProps = {
  icon: IconName;
  title: string;
  /** Below the title, line by line. */
  lines: (string | null | undefined)[];
  amount: string;
  /** The money never came. */
  isVoid?: boolean;
  /** Below the amount. */
  note?: ReactNode;
  status: { label: string; tone: TagTone };
};

/** A payment or a payout among others. */
export const MoneyRow = ({ icon, title, lines, amount, isVoid, note, status }: MoneyRowProps) => (
  <View style={styles.row}>
    <IconTile small tinted icon={icon} />
    <View style={styles.texts}>
      <Text look="cardTitle" numberOfLines={2}>
        {title}
      </Text>
      {lines.map(
        (line, index) =>
          line && (
            <Text key={index} look="caption" numberOfLines={2}>
              {line}
            </Text>
          ),
      )}
    </View>
    <View style={styles.money}>
      <Text look="value" color={isVoid ? 'muted' : 'text'} style={isVoid && styles.void}>
        {amount}
      </Text>
      {note}
      <Tag tone={status.tone}>{status.label}</Tag>
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.md, paddingVertical: spacing.md, paddingHorizontal: spacing.lg },
  texts: { flex: 1, gap: 2 },
  money: { alignItems: 'flex-end', gap: spacing.xs, maxWidth: '46%' },
  void: { textDecorationLine: 'line-through' },
});
