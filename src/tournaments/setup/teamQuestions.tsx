import { joinTexts } from '@/core/format';
import { FOR_GOOD } from '@/tournaments/shared/closure';
import { Text } from '@/ui/text/Text';

import { type TeamChange } from './teammates';
import { type Team } from './teamSetup';

/** What the user is asked before a team changes. */
export function questionAbout(change: TeamChange, { begun, limits, standing }: Team, isGivenUpForGood: boolean) {
  const isRegistered = begun?.status === 'registered';
  if (change.kind === 'cancel_setup') {
    return {
      destructive: true,
      title: 'Cancel Setup?',
      body: joinTexts(
        [
          'Cancel this team setup?',
          isRegistered ? 'Your team is registered, and loses its place.' : undefined,
          isGivenUpForGood ? FOR_GOOD : 'You can start registration again while entries are open.',
        ],
        ' ',
      ),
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
  const isMissed = isRegistered && change.player.status === 'approved' && standing.acceptedCount <= limits.least;
  const verb = change.player.status === 'rejected' ? 'Remove' : 'Withdraw';
  return {
    destructive: true,
    title: verb === 'Remove' ? 'Remove Player?' : 'Withdraw Request?',
    body: (
      <>
        {verb} {name} from this team setup?
        {isMissed && ' Your team is registered. With fewer players it loses its place.'}
      </>
    ),
    confirmLabel: verb,
  };
}
