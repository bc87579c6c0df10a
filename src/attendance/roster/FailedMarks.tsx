import { groupBy } from '@/core/domain/lists';
import { Button } from '@/ui/button/Button';
import { Notice } from '@/ui/form/Notice';
import { ActionBar } from '@/ui/screen/ActionBar';

import { type RosterRow } from './rosterRules';

export type FailedMark = { row: RosterRow; state: 'failed'; reason: string };

/** "Zoya Sheikh, Imran Shaikh: Try again later.", a line for each reason. */
export const namesByReason = (failed: FailedMark[]) =>
  [...groupBy(failed, ({ reason }) => reason)]
    .map(([reason, marks]) => `${marks.map(({ row }) => row.player_name).join(', ')}: ${reason}`)
    .join('\n');

/** Stays in sight, wherever the list has been scrolled to, until everyone who was pressed is marked. */
export const FailedMarks = ({ failed, onRetry }: { failed: FailedMark[]; onRetry: () => void }) => (
  <ActionBar>
    <Notice
      tone="danger"
      title="Not confirmed yet"
      action={
        <Button small onPress={onRetry}>
          Try again
        </Button>
      }
    >
      {namesByReason(failed)}
    </Notice>
  </ActionBar>
);
