import { StyleSheet, View } from 'react-native';

import { IconTile } from '@/ui/card/IconTile';
import { ItemRow } from '@/ui/card/ItemRow';
import { PressableCard } from '@/ui/card/PressableCard';
import { Tag } from '@/ui/card/Tag';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

type CashRequestsNavigationCardProps = { awaiting: number; total: number; onPress: () => void };

export const CashRequestsNavigationCard = ({ awaiting, total, onPress }: CashRequestsNavigationCardProps) => (
  <PressableCard onPress={onPress}>
    <ItemRow
      lead={<IconTile icon="cash-clock" color={awaiting > 0 ? 'warning' : 'lime'} />}
      title="CASH REQUESTS"
      subtitle={`${awaiting} awaiting action · ${total} total requests`}
    >
      <View style={styles.link}>
        <Text look="action" color="lime">
          VIEW
        </Text>
        <Icon name="chevron-right" size={16} color={colors.lime} />
      </View>
    </ItemRow>
    {awaiting > 0 && (
      <View style={styles.badge}>
        <Tag tone="due">{awaiting > 99 ? '99+' : String(awaiting)}</Tag>
      </View>
    )}
  </PressableCard>
);

const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  // On the corner of the icon, and no further over the title where it is wide.
  badge: { position: 'absolute', top: spacing.sm, left: 0, alignItems: 'flex-end', width: 66 },
});
