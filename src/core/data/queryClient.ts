import { QueryClient } from '@tanstack/react-query';

declare module '@tanstack/react-query' {
  interface Register {
    queryMeta: {
      /** Whether the user sees the screen that has loaded this. */
      isShown: () => boolean;
      /** What has loaded it. */
      operation?: unknown;
    };
  }
}

/** Each screen decides by itself when it loads; nothing is kept for the next one. */
export const queryClient = new QueryClient({
  defaultOptions: {
    queries: {
      networkMode: 'always',
      retry: false,
      gcTime: 0,
      refetchOnWindowFocus: false,
      refetchOnReconnect: false,
    },
    mutations: { networkMode: 'always' },
  },
});

/** Loads anew what the user looks at. */
export const reloadShownScreen = () =>
  queryClient.refetchQueries({ type: 'active', predicate: ({ meta }) => meta?.isShown() ?? false });
