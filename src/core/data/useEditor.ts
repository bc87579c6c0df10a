import { replaceEqualDeep } from '@tanstack/react-query';
import { useNavigation, useRouter } from 'expo-router';
import { usePreventRemove, useRoute } from 'expo-router/react-navigation';
import { useEffect, useState } from 'react';

import { startRoute } from '@/core/navigation/access';
import { replaceRoute } from '@/core/navigation/routeHelpers';
import { useBackAction } from '@/core/navigation/useBackAction';
import { createStore } from '@/core/store';
import { showAlert } from '@/platform/alertDialog';
import { keepAddress } from '@/platform/keepAddress';

import { createMerge, type Merge } from './mergeDetails';
import { type ActionOptions, useAction } from './useAction';
import { createForm, useEntered } from './useFields';

type EditorOptions<Values, Args extends unknown[], Result> = Omit<ActionOptions<Args, Result>, 'check'> & {
  /** Sends what is entered; `stored` is what the backend has, for a save that sends differences alone. */
  save: (entered: Values, stored: Values, ...args: Args) => Promise<Result>;
  /** The first complaint about what is entered. Nothing is sent while there is one. */
  check?: (entered: Values, ...args: Args) => string | undefined;
  /** Makes `mergedWith`, where some values belong together, or are lists. */
  merge?: () => Merge<Values>;
  /** What a save sends of the values, if not all of them as they are. Something has changed when that has. */
  sent?: (values: Values) => unknown;
  /** Asks in its own way whether the changes may be lost. `discard` goes where the user was going. */
  ask?: (discard: () => void) => void;
};

/**
 * A form for something that is stored. It belongs to the user from the moment it shows: its component mounts with the
 * loaded values, keyed by their subject, and nothing that loads later touches them but by `put`, as after a deliberate
 * pull that `giveUp` has asked about. By no way out are changes lost without a question. While they are saved, nothing
 * can be entered and the screen stays.
 *
 *     const { fields, hasChanged, save, isSaving, error } = useEditor(batchFormOf(batch), {
 *       save: (entered) => operationsApi.updateBatch(academyId, batch.id, toBatchBody(entered), accessToken),
 *       sent: toBatchBody,
 *       failure: 'Unable to save batch.',
 *       onDone: goBack,
 *     });
 */
export function useEditor<Values extends object, Args extends unknown[], Result>(
  loaded: Values,
  { save, check, merge, sent = asTheyAre, ask = askToDiscard, ...options }: EditorOptions<Values, Args, Result>,
) {
  const router = useRouter();
  const screen = useNavigation();
  const [{ form, put, takeUp, mergedWith, saveWith, getState }] = useState(() => createEditor(loaded, merge));
  const differs = (entered: Values) => {
    const stored = sent(getState().stored);
    return replaceEqualDeep(stored, sent(entered)) !== stored;
  };
  const hasChanged = useEntered(form, differs);

  const { run, isRunning, error, say } = useAction(
    (...args: Args) => saveWith((entered, stored) => save(entered, stored, ...args)),
    { ...options, check: (...args) => check?.(form.values(), ...args) },
  );

  const isHeld = hasChanged || isRunning;
  useBackAction(true, () => {
    // With no screen below, the phone would leave the app.
    if (!isHeld || router.canGoBack()) return false;
    const discard = () => {
      // A tab stays, and would keep the changes.
      form.change(getState().stored);
      replaceRoute(router, startRoute());
    };
    if (!getState().isSaving) ask(discard);
    return true;
  });
  usePreventRemove(isHeld, ({ data: { action } }) => {
    // Where all tabs are to leave, none of them is the source.
    const leave = () => screen.dispatch({ ...action, source: action.source });
    const isReset = action.type === 'RESET';
    // A login that has ended takes its screens along, all but the one that is shown.
    const isWithdrawn = isReset && !screen.isFocused();
    const { isSaving } = getState();
    if (isWithdrawn || (!isSaving && !differs(form.values()))) {
      leave();
      return;
    }
    if (isReset) keepAddress();
    if (!isSaving) ask(leave);
  });

  /** Does what puts something else in the place of the changes, as a pull does, once they may be lost. */
  const giveUp = (act: () => unknown) => {
    if (getState().isSaving) return;
    if (differs(form.values())) ask(() => void act());
    else void act();
  };

  const { key } = useRoute();
  useEffect(() => {
    editors.set(key, giveUp);
    return () => void editors.delete(key);
  });

  return { ...form, put, takeUp, mergedWith, giveUp, hasChanged, save: run, isSaving: isRunning, error, say };
}

/** How the editor of each screen is given up. */
const editors = new Map<string, (act: () => unknown) => void>();

/** For what isn't part of an editor, but takes its place. */
export const giveUpEditor = (screen: string, act: () => unknown) => (editors.get(screen) ?? ((go) => go()))(act);

const asTheyAre = (values: unknown) => values;

function createEditor<Values extends object>(loaded: Values, newMerge: () => Merge<Values> = createMerge) {
  /** All tries of one save share it. What that has saved, others may change. */
  let merge = newMerge();
  const entered = createStore(loaded);
  const { getState, change } = createStore({ stored: loaded, isSaving: false });
  return {
    getState,
    form: createForm({
      ...entered,
      change: (changes) => {
        if (!getState().isSaving) entered.change(changes);
      },
    }),
    /** Puts values in place that the backend has by now, over what is entered. What earlier tries have sent is settled. */
    put: (changes: Partial<Values>) => {
      merge = newMerge();
      change({ stored: { ...getState().stored, ...changes } });
      entered.change(changes);
    },
    /** Takes up what the backend has by now, but where the user has changed something. */
    takeUp: (newest: Values) => {
      const merged = newMerge()(newest, getState().stored, entered.getState());
      merge = newMerge();
      change({ stored: newest });
      entered.change(merged);
    },
    /** What to save where the backend has these values by now: others may have changed what the user hasn't. */
    mergedWith: (newest: Values, shown = getState().stored) => merge(newest, shown, entered.getState()),
    saveWith: async <Result>(save: (entered: Values, stored: Values) => Promise<Result>) => {
      change({ isSaving: true });
      try {
        const result = await save(entered.getState(), getState().stored);
        change({ stored: entered.getState() });
        merge = newMerge();
        return result;
      } finally {
        change({ isSaving: false });
      }
    },
  };
}

let isAsking = false;

export function askToDiscard(
  discard: () => void,
  title = 'Discard changes?',
  text = 'Your unsaved changes will be lost.',
) {
  // Two quick presses ask once.
  if (isAsking) return;
  isAsking = true;
  const answer = (act?: () => void) => () => {
    isAsking = false;
    act?.();
  };
  showAlert(title, text, [
    { text: 'Continue editing', style: 'cancel', onPress: answer() },
    { text: 'Discard', style: 'destructive', onPress: answer(discard) },
  ]);
}
