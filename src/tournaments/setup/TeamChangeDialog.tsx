import { ConfirmationDialog } from '@/ui/overlay/ConfirmationDialog';
import { Text } from '@/ui/text/Text';

import { type TeamChange } from './useTeamChanges';

type Question = { title: string; confirmLabel: string; destructive?: boolean; words: [before: string, after: string] };

const questions = {
  send: {
    title: 'Send Request?',
    confirmLabel: 'Send Request',
    words: ['Do you want to request ', ' to join the team?'],
  },
  remove: {
    title: 'Remove Player?',
    confirmLabel: 'Remove',
    destructive: true,
    words: ['Remove ', ' from this team setup?'],
  },
  withdraw: {
    title: 'Withdraw Request?',
    confirmLabel: 'Withdraw',
    destructive: true,
    words: ['Withdraw ', ' from this team setup?'],
  },
  cancel_setup: {
    title: 'Cancel Setup?',
    confirmLabel: 'Cancel Setup',
    destructive: true,
    words: ['Cancel this team setup? You can start registration again while entries are open.', ''],
  },
} satisfies Record<string, Question>;

function questionAbout(change: TeamChange): Question {
  // Who has rejected the request has none that could be withdrawn.
  if (change.kind === 'remove' && change.player.status !== 'rejected') return questions.withdraw;
  return questions[change.kind];
}

type TeamChangeDialogProps = { change: TeamChange | undefined; onConfirm: () => void; onCancel: () => void };

export function TeamChangeDialog({ change, onConfirm, onCancel }: TeamChangeDialogProps) {
  const { title = '', confirmLabel = '', destructive, words } = change ? questionAbout(change) : {};
  return (
    <ConfirmationDialog visible={change !== undefined} {...{ title, confirmLabel, destructive, onConfirm, onCancel }}>
      {words?.[0]}
      {change && 'player' in change && <Text color="lime">{change.player.full_name || 'this player'}</Text>}
      {words?.[1]}
    </ConfirmationDialog>
  );
}
