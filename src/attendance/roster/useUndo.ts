import { operationsApi } from '@/core/api/operationsApi';
import { removeOnce } from '@/core/data/removeOnce';
import { useAction } from '@/core/data/useAction';
import { useAuth } from '@/core/session/AuthProvider';
import { useQuestion } from '@/ui/overlay/useQuestion';

import { type RosterPage, type RosterRow, unmarked, withRow } from './rosterRules';

type UndoOptions = {
  edit: (change: (pages: RosterPage[]) => RosterPage[]) => void;
  show: (message: string) => void;
  showError: (message: string) => void;
};

/** Takes a mark back, once the coach has agreed. */
export function useUndo({ edit, show, showError }: UndoOptions) {
  const { accessToken } = useAuth().session ?? {};
  const undo = useAction(
    async (row: RosterRow) => {
      await removeMark(row.attendance_record_id, accessToken);
      edit((pages) => withRow(pages, unmarked(row)));
      return row.player_name;
    },
    {
      failure: 'Unable to undo attendance.',
      onFailure: showError,
      onDone: (name) => show(`Attendance removed for ${name}.`),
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

/** One that is gone has been removed by another phone, or by a press whose answer got lost. */
async function removeMark(markId: string | null, accessToken: string | undefined) {
  if (!markId || !accessToken) return;
  await removeOnce(() => operationsApi.undoAttendance(markId, accessToken));
}
