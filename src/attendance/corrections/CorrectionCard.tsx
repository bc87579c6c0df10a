import { type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { PressableCard } from '@/ui/card/PressableCard';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { CorrectionHeading } from './CorrectionHeading';
import { dayText, momentText } from './correctionTexts';

type CorrectionCardProps = ComponentProps<typeof CorrectionHeading> & {
  /** What a press does, in capitals. */
  action: string;
  /** In place of all that the card says. */
  'aria-label'?: string;
  onPress: () => void;
};

/** One request of a list. */
export const CorrectionCard = ({ action, 'aria-label': label, onPress, ...heading }: CorrectionCardProps) => {
  const { session_date, batch_name, created_at } = heading.request;
  return (
    <PressableCard aria-label={label} onPress={onPress} style={styles.card}>
      <CorrectionHeading {...heading} />
      <View style={styles.line}>
        <Icon name="calendar-outline" size={16} color={colors.muted} />
        <Text look="cardText" numberOfLines={1} adjustsFontSizeToFit={false} style={styles.text}>
          {`${dayText(session_date)} • ${batch_name}`}
        </Text>
      </View>
      <View style={[styles.line, styles.foot]}>
        <Text look="caption" style={styles.text}>{`Submitted ${momentText(created_at)}`}</Text>
        <Text look="action">{action}</Text>
        <Icon name="chevron-right" size={18} color={colors.lime} />
      </View>
    </PressableCard>
  );
};

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  text: { flex: 1 },
  foot: { paddingTop: spacing.md, borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.border },
});
