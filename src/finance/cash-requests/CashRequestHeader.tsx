import { type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { type CashRequest } from '@/core/api/records/finance';
import { Tag } from '@/ui/card/Tag';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { amountText, ownerOf, sportIcon, statusLabel } from './requestTexts';

type CashRequestHeaderProps = { request: CashRequest; tone: ComponentProps<typeof Tag>['tone'] };

/** Who pays how much for what, and how that stands. */
export const CashRequestHeader = ({ request, tone }: CashRequestHeaderProps) => (
  <View style={styles.header}>
    <View style={styles.status}>
      <Tag tone={tone}>{statusLabel(request)}</Tag>
    </View>
    <View style={styles.row}>
      <View style={styles.texts}>
        <Text look="cardTitle" numberOfLines={2}>
          {ownerOf(request)}
        </Text>
        <View style={styles.source}>
          <Icon name={sportIcon(request.sport_type)} size={16} color={colors.lime} />
          <Text look="caption" numberOfLines={2} style={styles.texts}>
            {request.source_label}
          </Text>
        </View>
      </View>
      <Text look="figure">{amountText(request)}</Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  header: { gap: spacing.sm },
  status: { alignItems: 'flex-end' },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.md },
  texts: { flex: 1, gap: spacing.xs },
  source: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
});
