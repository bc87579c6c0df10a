import { type ComponentProps } from 'react';

import { type StateCard } from '@/ui/loading/StateCard';

/** In place of a step towards a payment that the academy takes no more. On the tournament's page the entry can be given up. */
export const academyClosureCard = (tournamentId: string, body: string): ComponentProps<typeof StateCard> => ({
  icon: 'office-building-remove-outline',
  title: 'Registration closed',
  body,
  actionLabel: 'View tournament',
  actionIcon: 'arrow-right',
  actionHref: { pathname: '/tournament/[id]', params: { id: tournamentId } },
});
