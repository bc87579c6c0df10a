import { Text } from '@/ui/text/Text';

import { type TeamChange } from './useTeamChanges';

/** What the user is asked before a team changes. */
export function questionAbout(change: TeamChange) {
  if (change.kind === 'cancel_setup') {
    return {
      destructive: true,
      title: 'Cancel Setup?',
      body: 'Cancel this team setup? You can start registration again while entries are open.',
      confirmLabel: 'Cancel Setup',
    };
  }
  const name = <Text color="lime">{change.player.full_name || 'this player'}</Text>;
  if (change.kind === 'send') {
    return {
      title: 'Send Request?',
      body: <>Do you want to request {name} to join the team?</>,
      confirmLabel: 'Send Request',
    };
  }
  // Who has rejected the request has none that could be withdrawn.
  const verb = change.player.status === 'rejected' ? 'Remove' : 'Withdraw';
  return {
    destructive: true,
    title: verb === 'Remove' ? 'Remove Player?' : 'Withdraw Request?',
    body: (
      <>
        {verb} {name} from this team setup?
      </>
    ),
    confirmLabel: verb,
  };
}
