import { useNavigation } from 'expo-router';
import { useRef, useState } from 'react';

import { errorText } from '@/core/api/errorText';
import { showAlert } from '@/platform/alertDialog';

type ActionOptions<Args extends unknown[], Result> = {
  /** Shown when the action fails without a message of the backend. */
  failure: string;
  /** The first complaint about what the user has entered. Nothing is sent while there is one. */
  check?: (...args: Args) => string | undefined;
  /** Takes what would stand in `error`, for a screen that has one place for all its messages; nothing clears it. */
  say?: (message?: string) => void;
  /** What follows for a user who still sees this screen: a message, the next screen. */
  onDone?: (result: Result) => void;
};

/**
 * Something that is saved, paid, deleted or sent. Further presses are ignored until it has ended. A failure that comes
 * when the user has left the screen is told by an alert. What must follow even when the screen is gone, as after a
 * sign-in, belongs into the action itself.
 *
 *     const save = useAction(() => academyApi.update(id, form, token), { failure: 'Unable to save.', onDone: goBack });
 *     <Button onPress={save.run} loading={save.isRunning}>Save</Button>
 */
export function useAction<Args extends unknown[], Result>(
  action: (...args: Args) => Promise<Result>,
  { failure, check, say, onDone }: ActionOptions<Args, Result>,
) {
  const screen = useNavigation();
  const isBusy = useRef(false);
  const [state, setState] = useState<{ isRunning: boolean; error?: string }>({ isRunning: false });

  const show = (next: typeof state) => {
    setState(next);
    say?.(next.error);
  };

  /** Answers whether the user still sees this screen. */
  const end = (error?: string) => {
    isBusy.current = false;
    show({ isRunning: false, error });
    return screen.isFocused();
  };

  return {
    ...state,
    clearError: () => setState(({ isRunning }) => ({ isRunning })),
    run: async (...args: Args) => {
      if (isBusy.current) return;
      const complaint = check?.(...args);
      if (complaint) {
        show({ isRunning: false, error: complaint });
        return;
      }
      isBusy.current = true;
      show({ isRunning: true });
      let result: Result;
      try {
        result = await action(...args);
      } catch (reason) {
        const error = errorText(reason, failure);
        if (!end(error)) showAlert(error);
        return;
      }
      if (end()) onDone?.(result);
    },
  };
}
