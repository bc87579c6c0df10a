import { useNavigation } from 'expo-router';
import { useState, useSyncExternalStore } from 'react';

import { errorText } from '@/core/api/errorText';
import { appSession } from '@/core/session/appSession';
import { OvertakenError } from '@/core/session/OvertakenError';
import { createStore } from '@/core/store';
import { showAlert } from '@/platform/alertDialog';

export type ActionOptions<Args extends unknown[], Result> = {
  /** Shown when the action fails without a message of the backend. */
  failure: string | ((...args: Args) => string);
  /** Finds the words for a failure: `phoneErrorText` for what the phone itself does. */
  explain?: typeof errorText;
  /** The first complaint about what the user has entered. Nothing is sent while there is one. */
  check?: (...args: Args) => string | undefined;
  /** Who has left the screen needn't hear of a failure, as of a sign-in. */
  failsQuietly?: boolean;
  /** Tells a user who still sees this screen what is wrong, in another way than by `error`: by the top alert. */
  onFailure?: (error: string) => void;
  /** What follows for a user who still sees this screen: a message, the next screen. */
  onDone?: (result: Result) => void;
  /** What a user has to hear who has left the screen meanwhile, as after a payment. */
  newsAfterLeaving?: (result: Result) => string | undefined;
};

/** Answers whether somebody else has signed in since, whom nothing of this login concerns. */
export function watchLoginChange() {
  const before = appSession.getState();
  return () => {
    const { session, login } = appSession.getState();
    return Boolean(before.session && session) && login !== before.login;
  };
}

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
  {
    failure,
    explain = errorText,
    check,
    failsQuietly,
    onFailure,
    onDone,
    newsAfterLeaving,
  }: ActionOptions<Args, Result>,
) {
  const screen = useNavigation();
  const [{ getState, change, subscribe }] = useState(() =>
    createStore<{ isRunning: boolean; error?: string }>({ isRunning: false }),
  );

  /** Answers whether the user still sees this screen. */
  const end = (error?: string) => {
    change({ isRunning: false, error });
    return screen.isFocused();
  };

  const say = (error?: string) => {
    if (error !== getState().error) {
      change({ error });
    } else if (error !== undefined) {
      // The same words come up anew once React has taken them away, or nobody would hear them or be led to them.
      change({ error: undefined });
      void Promise.resolve().then(() => change({ error }));
    }
  };

  return {
    ...useSyncExternalStore(subscribe, getState),
    /** For whatever else has something to say in the place of the error. Without a message it takes the last one away. */
    say,
    /** Answers whether it has been done. */
    run: async (...args: Args) => {
      if (getState().isRunning) return false;
      const complaint = check?.(...args);
      if (complaint) {
        say(complaint);
        onFailure?.(complaint);
        return false;
      }
      change({ isRunning: true, error: undefined });
      const isForAnother = watchLoginChange();
      const tell = (news?: string) => {
        if (news && !isForAnother()) showAlert(news);
      };
      let result: Result;
      try {
        result = await action(...args);
      } catch (reason) {
        const error =
          reason instanceof OvertakenError
            ? undefined
            : explain(reason, typeof failure === 'string' ? failure : failure(...args));
        const isSeen = end(error);
        if (error && isSeen) onFailure?.(error);
        if (!isSeen && !failsQuietly) tell(error);
        return false;
      }
      if (end()) onDone?.(result);
      else tell(newsAfterLeaving?.(result));
      return true;
    },
  };
}
