import { type Hono } from 'hono';

import { listenAlone, type Site } from '@backend/server';

const servers: Partial<Record<Site, ReturnType<typeof listenAlone>>> = {};
const latest: Partial<Record<Site, Hono>> = {};

/** Lets the backends of all tests answer under the same addresses, one after the other. */
export async function listen(site: Site, app: Hono) {
  latest[site] = app;
  const fetch: Hono['fetch'] = (...request) => latest[site]!.fetch(...request);
  const { server, address } = await (servers[site] ??= listenAlone(site, { fetch }));
  // It doesn't keep the process from ending.
  server.unref();
  return { address, close: async () => server.closeAllConnections() };
}
