import { type ComponentProps } from 'react';

import { type StateCard } from '@/ui/loading/StateCard';

import { type RosterTab } from './rosterPlayers';

/** What stands in place of the players when there are none, or none that are searched for. */
export const emptyRoster: Record<RosterTab, Record<'all' | 'searched', ComponentProps<typeof StateCard>>> = {
  browse: {
    all: {
      icon: 'account-search-outline',
      title: 'No players to add',
      body: 'All eligible players are already in this batch.',
    },
    searched: {
      icon: 'account-search-outline',
      title: 'No matching players',
      body: 'Try another name or clear the search.',
    },
  },
  added: {
    all: {
      icon: 'account-alert-outline',
      title: 'No players added',
      body: 'Add players from Browse. Until then, no player is eligible for this batch.',
    },
    searched: {
      icon: 'account-search-outline',
      title: 'No added players found',
      body: 'Try another name or clear the search.',
    },
  },
};
