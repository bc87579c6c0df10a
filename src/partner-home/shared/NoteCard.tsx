/*
 * Lays out a short text as a card with an icon beside it and, if given, a title above.
 */
import { Card } from '@/ui/card/Card';
import { IconTile } from '@/ui/card/IconTile';
import { ItemRow } from '@/ui/card/ItemRow';
import { type IconName } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';

/**
 * `children` is a plain string because it is set in a single `Text`.
 */
type NoteCardProps = { icon: IconName; title?: string; children: string };

/** Says why there is nothing more here. */
export const NoteCard = ({ icon, title, children }: NoteCardProps) => (
  <Card>
    <ItemRow lead={<IconTile icon={icon} />} title={title} note={<Text look="cardText">{children}</Text>} />
  </Card>
);
