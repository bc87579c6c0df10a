import '@/platform/testing/browserStorage';
import { notifyManager, QueryClientProvider } from '@tanstack/react-query';
import { Window } from 'happy-dom';
import { act } from 'react';
import { createRoot } from 'react-dom/client';

import { queryClient } from '@/core/data/queryClient';
import { AuthProvider } from '@/core/session/AuthProvider';

const { screen } = require('expo-router') as { screen: { isShown: boolean } };

const window = new Window();
Object.assign(globalThis, {
  window,
  document: window.document,
  ShadowRoot: window.ShadowRoot,
  IS_REACT_ACT_ENVIRONMENT: true,
});
// News of a load travel by timers otherwise, and a busy machine would let a test look before they arrive.
notifyManager.setScheduler(queueMicrotask);

/**
 * Runs a hook in a component of its own. `current()` is what it answered last; `set` changes its input; `settle` waits
 * until everything that was started has ended; `leave` is the user going to another screen, `comeBack` the return.
 */
export async function renderHook<Input, Answer>(hook: (input: Input) => Answer, input: Input) {
  screen.isShown = true;
  const root = createRoot(document.createElement('div'));
  const answers: Answer[] = [];
  const Host = ({ value }: { value: Input }) => {
    answers.push(hook(value));
    return null;
  };
  const set = (value: Input) =>
    act(async () =>
      root.render(
        <QueryClientProvider client={queryClient}>
          <AuthProvider>
            <Host value={value} />
          </AuthProvider>
        </QueryClientProvider>,
      ),
    );
  await set(input);
  return {
    answers,
    current: () => answers.at(-1)!,
    set,
    settle: (change?: () => unknown) =>
      act(async () => {
        change?.();
        await new Promise((ended) => setImmediate(ended));
      }),
    leave: () => {
      screen.isShown = false;
    },
    comeBack: () => {
      screen.isShown = true;
    },
  };
}
