import { watchLoginEnd } from '@/core/device/traces';

/** Lets the screen that opens next show at once what the backend has just answered, as long as the same login looks. */
export function createHandover<Result>() {
  let latest: { id: string; result: Result; isOver: () => boolean } | undefined;
  return {
    handOver: (id: string, result: Result) => {
      latest = { id, result, isOver: watchLoginEnd() };
    },
    handedOver: (id: string | undefined) => (latest?.id === id && !latest?.isOver() ? latest?.result : undefined),
  };
}
