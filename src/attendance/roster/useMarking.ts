import { notifyManager } from '@tanstack/react-query';
import { useFocusEffect, useNavigation } from 'expo-router';
import { useEffect, useState, useSyncExternalStore } from 'react';

import { lateMarks } from '@/attendance/shared/lateMarks';
import { ApiError } from '@/core/api/client';
import { errorText } from '@/core/api/errorText';
import { watchLoginChange } from '@/core/data/useAction';
import { useAuth } from '@/core/session/AuthProvider';
import { createStore } from '@/core/store';
import { showAlert } from '@/platform/alertDialog';

import { type FailedMark, namesByReason } from './FailedMarks';
import { makeMark } from './playerMark';
import { isMarked, type RosterRow } from './rosterRules';
import { type SessionIds } from './useSessionRoster';

/** One that has not made a mark yet. */
export type Press = { row: RosterRow; state: 'sent' } | FailedMark;

/** By the player. */
type Presses = Partial<Record<string, Press>>;

const failedIn = (presses: Presses) => Object.values(presses).filter((press) => press?.state === 'failed');

type MarkingOptions = {
  /** Who is listed by now. */
  items: RosterRow[];
  /** The list may lack plans of those whom it shows: they are on a later page, or a search leaves them out. */
  isPartial: boolean;
  put: (changed: RosterRow, pressedId: string) => void;
  reload: () => Promise<unknown>;
  show: (message: string) => void;
  showError: (message: string) => void;
};

/**
 * Marks players present, each by a request of its own: nobody waits for the one before, and a press counts at once. One
 * that fails is kept until the player is marked, by another try or by another phone.
 */
export function useMarking(session: SessionIds, { items, isPartial, put, reload, show, showError }: MarkingOptions) {
  const screen = useNavigation();
  const { accessToken } = useAuth().session ?? {};
  const [{ getState, change, subscribe }] = useState(() => createStore<Presses>({}));
  const presses = useSyncExternalStore(subscribe, getState);

  useEffect(() => {
    const settled = items.filter((row) => isMarked(row) && getState()[row.player_id]?.state === 'failed');
    if (settled.length > 0) change(Object.fromEntries(settled.map(({ player_id }) => [player_id, undefined])));
  }, [items, getState, change]);
  useFocusEffect(() => () => tellOfFailures(getState()));

  const markPresent = (row: RosterRow) => {
    const { id, player_id, player_name: name } = row;
    if (!accessToken || getState()[player_id]?.state === 'sent') return;
    change({ [player_id]: { row, state: 'sent' } });
    const isForAnother = watchLoginChange();
    /** Together with the list, whose own news comes a moment later. */
    const end = (press?: Press) =>
      notifyManager.schedule(() => {
        change({ [player_id]: press });
        if (screen.isFocused()) return;
        lateMarks.add();
        if (!isForAnother()) tellOfFailures(getState());
      });
    const hasOtherPlans = isPartial || items.some((other) => other.player_id === player_id && other.id !== id);
    makeMark(session, row, accessToken, hasOtherPlans).then(
      (now) => {
        put(now, id);
        end();
        if (screen.isFocused()) show(`${name} marked present.`);
      },
      (error: unknown) => {
        const reason = errorText(error, 'Unable to mark attendance.');
        end({ row, state: 'failed', reason });
        if (screen.isFocused()) showError(`${name}: ${reason}`);
        if (error instanceof ApiError && error.status === 409) void reload();
      },
    );
  };

  const failed = failedIn(presses);
  return { presses, failed, markPresent, retry: () => failed.forEach(({ row }) => markPresent(row)) };
}

/** Who leaves the screen hears who is still without a mark, once none is under way any more. */
function tellOfFailures(presses: Presses) {
  const failed = failedIn(presses);
  const isUnderWay = Object.values(presses).some((press) => press?.state === 'sent');
  if (failed.length > 0 && !isUnderWay) showAlert('Attendance not confirmed', namesByReason(failed));
}
