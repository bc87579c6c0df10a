import { errorText } from '@/core/api/errorText';
import { useAction } from '@/core/data/useAction';
import { useAuth } from '@/core/session/AuthProvider';
import { useQuestion } from '@/ui/overlay/useQuestion';

import { removeMark } from './playerMark';
import { type RosterRow, unmarked } from './rosterRules';
import { type SessionIds } from './useSessionRoster';

type UndoOptions = {
  put: (changed: RosterRow) => void;
  reload: () => Promise<unknown>;
  show: (message: string) => void;
  showError: (message: string) => void;
};

/** Takes a mark back, once the coach has agreed. */
export function useUndo(session: SessionIds, { put, reload, show, showError }: UndoOptions) {
  const { accessToken = '' } = useAuth().session ?? {};
  const undo = useAction(
    async (row: RosterRow) => {
      const { isMarkedAgain } = await removeMark(session, row, accessToken);
      if (isMarkedAgain) void reload();
      else put(unmarked(row));
      return { name: row.player_name, isMarkedAgain };
    },
    {
      failure: ({ player_name }) => player_name,
      explain: (reason, name) => `${name}: ${errorText(reason, 'Unable to undo attendance.')}`,
      onFailure: (reason) => {
        showError(reason);
        // Nobody knows whether the mark is still there.
        void reload();
      },
      onDone: ({ name, isMarkedAgain }) => {
        if (isMarkedAgain) showError(`${name} has been marked present again meanwhile.`);
        else show(`Attendance removed for ${name}.`);
      },
    },
  );
  return useQuestion((row: RosterRow) => ({
    destructive: true,
    title: 'Undo attendance?',
    body: `This removes ${row.player_name} from today's batch attendance and restores one plan session.`,
    confirmLabel: 'Undo check-in',
    runningLabel: 'Undoing…',
    cancelLabel: 'Keep attendance',
    staysOnFailure: true,
    onConfirm: () => undo.run(row),
  }));
}
