import { type Route } from '@/core/navigation/routes';
import { usePress } from '@/ui/button/usePress';
import { IconRow } from '@/ui/card/IconRow';
import { PressableCard } from '@/ui/card/PressableCard';
import { Icon } from '@/ui/text/Icon';
import { colors } from '@/ui/theme/theme';

export const AdjustAllRow = ({ label, subtitle, href }: { label: string; subtitle: string; href: Route }) => (
  <PressableCard aria-label={label} onPress={usePress({ href })} style={{ padding: 0 }}>
    <IconRow icon="calendar-sync-outline" title="Adjust all validity" subtitle={subtitle}>
      <Icon name="chevron-right" size={22} color={colors.muted} />
    </IconRow>
  </PressableCard>
);
