import { notifyManager } from '@tanstack/react-query';
import { useNavigation } from 'expo-router';
import { useState, useSyncExternalStore } from 'react';

import { ApiError } from '@/core/api/client';
import { errorText } from '@/core/api/errorText';
import { operationsApi } from '@/core/api/operationsApi';
import { unlessDone } from '@/core/data/unlessDone';
import { watchLoginChange } from '@/core/data/useAction';
import { useAuth } from '@/core/session/AuthProvider';
import { createStore } from '@/core/store';
import { showAlert } from '@/platform/alertDialog';

import { marked, type RosterPage, type RosterRow, withRow } from './rosterRules';
import { findMark, type SessionIds } from './useSessionRoster';

/** What has become of a press that has not made a mark yet. */
export type Press = 'sent' | 'failed';

type Presses = Partial<Record<string, { name: string; press: Press }>>;

type MarkingOptions = {
  /** The list may lack plans of those whom it shows: they are on a later page, or a search leaves them out. */
  isPartial: boolean;
  edit: (change: (pages: RosterPage[]) => RosterPage[]) => void;
  reload: () => Promise<unknown>;
  show: (message: string) => void;
  showError: (message: string) => void;
};

/**
 * Marks players present, each by a request of its own: nobody waits for the one before, and a press counts at once.
 * Where one fails, its row says so until the next try.
 */
export function useMarking(session: SessionIds, { isPartial, edit, reload, show, showError }: MarkingOptions) {
  const screen = useNavigation();
  const { accessToken } = useAuth().session ?? {};
  const [{ getState, change, subscribe }] = useState(() => createStore<Presses>({}));
  const presses = useSyncExternalStore(subscribe, getState);

  const markPresent = (row: RosterRow) => {
    const { id, player_name: name } = row;
    if (!accessToken || getState()[id]?.press === 'sent') return;
    change({ [id]: { name, press: 'sent' } });
    const isForAnother = watchLoginChange();
    /** Together with the list, whose own news comes a moment later. */
    const end = (press?: Presses[string]) =>
      notifyManager.schedule(() => {
        change({ [id]: press });
        if (!screen.isFocused() && !isForAnother()) tellOfFailures(getState());
      });
    sendMark(session, row, accessToken, isPartial).then(
      (now) => {
        edit((pages) => withRow(pages, now, id));
        end();
        if (screen.isFocused()) show(`${name} marked present.`);
      },
      (reason: unknown) => {
        end({ name, press: 'failed' });
        if (screen.isFocused()) showError(errorText(reason, 'Unable to mark attendance.'));
        if (reason instanceof ApiError && reason.status === 409) void reload();
      },
    );
  };

  return { presses, markPresent };
}

/**
 * A player is marked once, however many plans they have. An answer can get lost, and another phone be faster: what counts
 * is whether the player has a mark afterwards.
 */
async function sendMark(session: SessionIds, row: RosterRow, accessToken: string, isPartial: boolean) {
  const { academyId: academy_id, batchId: batch_id, sessionId: session_id } = session;
  const earlier = isPartial && (await findMark(session, row, accessToken));
  if (earlier) return earlier;
  const records = [{ session_id, enrollment_id: row.id, status: 'present' as const }];
  const send = async () => {
    const [mark] = await operationsApi.markAttendance({ academy_id, batch_id, records }, accessToken);
    if (mark?.session_id === session_id) return marked(row, mark);
    throw new ApiError('Attendance was returned for a different batch session. Please try again.', 409);
  };
  return unlessDone(send(), () => findMark(session, row, accessToken));
}

/** Who has left the screen hears once who is still without a mark. */
function tellOfFailures(presses: Presses) {
  const left = Object.values(presses).filter((one) => one !== undefined);
  if (left.length === 0 || left.some(({ press }) => press === 'sent')) return;
  showAlert('Not marked present', left.map(({ name }) => name).join('\n'));
}
