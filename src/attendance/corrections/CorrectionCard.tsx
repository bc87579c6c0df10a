import { type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { PressableCard } from '@/ui/card/PressableCard';
import { Icon } from '@/ui/text/Icon';
import { IconText } from '@/ui/text/IconText';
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
      <IconText icon="calendar-outline" look="cardText" numberOfLines={1} adjustsFontSizeToFit={false}>
        {`${dayText(session_date)} • ${batch_name}`}
      </IconText>
      <View style={styles.foot}>
        <Text look="caption" style={styles.text}>{`Submitted ${momentText(created_at)}`}</Text>
        <Text look="action">{action}</Text>
        <Icon name="chevron-right" size={18} color={colors.lime} />
      </View>
    </PressableCard>
  );
};

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  text: { flex: 1 },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingTop: spacing.md,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.border,
  },
});
