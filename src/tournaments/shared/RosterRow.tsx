import { type ReactNode } from 'react';

import { joinTexts } from '@/core/format';
import { ItemRow } from '@/ui/card/ItemRow';
import { PlayerAvatar } from '@/ui/card/PlayerAvatar';

import { type RosterPlayer } from './roster';

type RosterRowProps = {
  player: Pick<RosterPlayer, 'player_id' | 'player_name' | 'player_profile_image_url'>;
  /** Below the name: what part the player has, and what else there is to know. */
  facts: (string | undefined)[];
  /** At the end of the row. */
  children?: ReactNode;
};

/** One of those who play together, in a card. */
export const RosterRow = ({ player, facts, children }: RosterRowProps) => (
  <ItemRow
    lead={<PlayerAvatar size={46} player={player} />}
    title={player.player_name}
    subtitle={joinTexts(facts, ' • ')}
  >
    {children}
  </ItemRow>
);
