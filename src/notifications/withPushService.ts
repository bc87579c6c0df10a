import { loadPushService, type PushService } from '@/platform/push';

/** In ms, until a setup that has failed is tried again. */
const PATIENCE = 30_000;

/** Runs the setup until it succeeds. Answers how to end it, and with it all that it has begun for as long as it lasts. */
export function withPushService(setUp: (push: PushService, end: AbortSignal) => Promise<void>) {
  let attempt = new AbortController();
  let retry: ReturnType<typeof setTimeout> | undefined;
  const run = async () => {
    attempt = new AbortController();
    const { signal } = attempt;
    try {
      const push = await loadPushService();
      if (!signal.aborted) await setUp(push, signal);
    } catch {
      if (signal.aborted) return;
      attempt.abort();
      retry = setTimeout(run, PATIENCE);
    }
  };
  void run();
  return () => {
    clearTimeout(retry);
    attempt.abort();
  };
}

/** What is listened to ends with the setup. */
export const stopAt = (end: AbortSignal, stop: () => void) => end.addEventListener('abort', stop);
