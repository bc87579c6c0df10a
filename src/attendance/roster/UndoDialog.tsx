import { operationsApi } from '@/core/api/operationsApi';
import { removeOnce } from '@/core/data/removeOnce';
import { useAction } from '@/core/data/useAction';
import { useAuth } from '@/core/session/AuthProvider';
import { ConfirmationDialog } from '@/ui/overlay/ConfirmationDialog';

import { type RosterPage, type RosterRow, unmarked, withRow } from './rosterRules';

type UndoDialogProps = {
  /** Whose mark is to go. */
  row?: RosterRow;
  onClose: () => void;
  edit: (change: (pages: RosterPage[]) => RosterPage[]) => void;
  show: (message: string) => void;
  showError: (message: string) => void;
};

export function UndoDialog({ row, onClose, edit, show, showError }: UndoDialogProps) {
  const { accessToken } = useAuth().session ?? {};
  const undo = useAction(
    async (target: RosterRow) => {
      await removeMark(target.attendance_record_id, accessToken);
      edit((pages) => withRow(pages, unmarked(target)));
      return target.player_name;
    },
    {
      failure: 'Unable to undo attendance.',
      onFailure: showError,
      onDone: (name) => {
        onClose();
        show(`Attendance removed for ${name}.`);
      },
    },
  );
  return (
    <ConfirmationDialog
      visible={row !== undefined}
      destructive
      title="Undo attendance?"
      confirmLabel={undo.isRunning ? 'Undoing…' : 'Undo check-in'}
      cancelLabel="Keep attendance"
      onConfirm={() => row && undo.run(row)}
      onCancel={() => !undo.isRunning && onClose()}
    >
      {`This removes ${row?.player_name ?? 'this player'} from today's batch attendance and restores one plan session.`}
    </ConfirmationDialog>
  );
}

/** One that is gone has been removed by another phone, or by a press whose answer got lost. */
async function removeMark(markId: string | null, accessToken: string | undefined) {
  if (!markId || !accessToken) return;
  await removeOnce(() => operationsApi.undoAttendance(markId, accessToken));
}
