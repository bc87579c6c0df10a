/*
 * Draws a pressable card that names a player's batch and leads to `href`. The optional training
 * time and note go straight to the row, and the chevron at its end hints at the navigation.
 */
import { type Route } from '@/core/navigation/routes';
import { usePress } from '@/ui/button/usePress';
import { IconTile } from '@/ui/card/IconTile';
import { ItemRow, type ItemRowProps } from '@/ui/card/ItemRow';
import { PressableCard } from '@/ui/card/PressableCard';
import { Icon } from '@/ui/text/Icon';
import { colors } from '@/ui/theme/theme';

/**
 * The accessible label is required and goes on the card, since the card is what gets pressed.
 */
type AssignedBatchRowProps = Pick<ItemRowProps, 'note'> & {
  'aria-label': string;
  name: string;
  /** When it trains. */
  time?: string;
  href: Route;
};

/** Where the player of a plan trains. */
export const AssignedBatchRow = ({ 'aria-label': label, name, time, note, href }: AssignedBatchRowProps) => (
  <PressableCard aria-label={label} onPress={usePress({ href })}>
    <ItemRow
      lead={<IconTile icon="account-group-outline" />}
      label="ASSIGNED BATCH"
      title={name}
      subtitle={time}
      note={note}
    >
      <Icon name="chevron-right" size={22} color={colors.muted} />
    </ItemRow>
  </PressableCard>
);
