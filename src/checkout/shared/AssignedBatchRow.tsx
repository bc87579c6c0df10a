import { StyleSheet, View } from 'react-native';

import { type Route } from '@/core/navigation/routes';
import { usePress } from '@/ui/button/usePress';
import { PressableCard } from '@/ui/card/PressableCard';
import { Icon } from '@/ui/text/Icon';
import { LabelText } from '@/ui/text/LabelText';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

type AssignedBatchRowProps = {
  'aria-label': string;
  name: string;
  /** When it trains. */
  time?: string;
  href: Route;
};

/** Where the player of a plan trains. */
export const AssignedBatchRow = ({ 'aria-label': label, name, time, href }: AssignedBatchRowProps) => (
  <PressableCard aria-label={label} onPress={usePress({ href })} style={styles.row}>
    <Icon name="account-group-outline" size={24} color={colors.lime} />
    <View style={styles.texts}>
      <LabelText color="muted">ASSIGNED BATCH</LabelText>
      <Text numberOfLines={2} look="cardTitle">
        {name}
      </Text>
      {time && (
        <View style={styles.time}>
          <Icon name="clock-outline" size={14} color={colors.muted} />
          <Text look="caption" numberOfLines={2} style={styles.hours}>
            {time}
          </Text>
        </View>
      )}
    </View>
    <Icon name="chevron-right" size={22} color={colors.muted} />
  </PressableCard>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: spacing.xs },
  time: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  hours: { flex: 1 },
});
