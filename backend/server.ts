import { serve, type ServerType } from '@hono/node-server';
import { serveStatic } from '@hono/node-server/serve-static';
import { type Context, Hono } from 'hono';
import { cors } from 'hono/cors';

import { createClock } from './clock';
import { createApi, type LoggedRequest } from './http/api';
import { browserBuild } from './http/browserBuild';
import { createDisturbances } from './http/disturbances';
import { createOperator } from './operator';
import { seed } from './seed/seed';
import { createState } from './state';

type Options = {
  /** Free ones where none are given. */
  ports?: { api?: number; player?: number; partner?: number };
  /** The backend's time at its start, as "2026-03-05T10:00:00+05:30"; the real one if not given. */
  startsAt?: string;
  /** Whether answers come without the fields that are null, as those of other backends may. */
  omitsNulls?: boolean;
};

/** Serves the API, the media files and both editions; its state and its clock are its own. */
export async function startServer({ ports = {}, startsAt, omitsNulls }: Options = {}) {
  const clock = createClock(startsAt ? Date.parse(startsAt) : undefined);
  const state = createState(clock);
  seed(state);
  const requests: LoggedRequest[] = [];
  const { meet, ...disturb } = createDisturbances();
  const api = createApi({ state, requests, meet, omitsNulls });

  const site = (pages: Hono) => {
    const app = new Hono();
    // Hot reload serves the pages from another origin, and a browser shows them this header only if told to.
    app.use(cors({ origin: '*', exposeHeaders: ['WWW-Authenticate'] }));
    app.route('/', api);
    app.get('/media/*', serveStatic({ root: import.meta.dirname, onFound: keepForAnHour }));
    app.get('/media/*', (c) => c.notFound());
    // One place looks like any other.
    app.get('/map/*', serveStatic({ root: import.meta.dirname, path: 'media/map-tile.png' }));
    app.route('/', pages);
    return app;
  };

  const servers = {
    api: await listen(site(new Hono()), ports.api),
    player: await listen(site(browserBuild('player')), ports.player),
    partner: await listen(site(browserBuild('partner')), ports.partner),
  };

  return {
    state,
    clock,
    operator: createOperator(state),
    requests,
    ...disturb,
    addresses: { api: servers.api.address, player: servers.player.address, partner: servers.partner.address },
    close: async () => {
      await Promise.all(Object.values(servers).map(close));
    },
  };
}

const keepForAnHour = (_file: string, c: Context) => c.header('Cache-Control', 'public, max-age=3600');

type Listening = { server: ServerType; address: string };

const listen = (site: Hono, port = 0) =>
  new Promise<Listening>((resolve, reject) => {
    const server = serve({ fetch: site.fetch, port }, (info) =>
      resolve({ server, address: `http://localhost:${info.port}` }),
    );
    server.on('error', reject);
  });

const close = ({ server }: Listening) =>
  new Promise<void>((resolve) => {
    server.close(() => resolve());
    // A request that hangs would keep it open.
    if ('closeAllConnections' in server) server.closeAllConnections();
  });
