import { IconRow } from '@/ui/card/IconRow';
import { PressableCard } from '@/ui/card/PressableCard';
import { Tag } from '@/ui/card/Tag';
import { Icon } from '@/ui/text/Icon';
import { colors } from '@/ui/theme/theme';

type CashRequestsNavigationCardProps = { awaiting: number; total: number; onPress: () => void };

export const CashRequestsNavigationCard = ({ awaiting, total, onPress }: CashRequestsNavigationCardProps) => (
  <PressableCard onPress={onPress} style={{ padding: 0 }}>
    <IconRow
      icon="cash-clock"
      iconColor={awaiting > 0 ? colors.warning : colors.lime}
      title="CASH REQUESTS"
      subtitle={`${awaiting} awaiting action · ${total} total requests`}
    >
      {awaiting > 0 && <Tag tone="due">{awaiting > 99 ? '99+' : String(awaiting)}</Tag>}
      <Icon name="chevron-right" size={22} color={colors.muted} />
    </IconRow>
  </PressableCard>
);
