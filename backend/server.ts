import { type Server } from 'node:http';

import { serve } from '@hono/node-server';
import { serveStatic } from '@hono/node-server/serve-static';
import { type Context, Hono } from 'hono';
import { cors } from 'hono/cors';

import { type AppVariant } from '@/core/buildConfig';

import { createClock } from './clock';
import { createApi, type LoggedRequest } from './http/api';
import { browserBuild } from './http/browserBuild';
import { createDisturbances } from './http/disturbances';
import { createOperator } from './operator';
import { seed } from './seed/seed';
import { createState } from './state';

export type Site = 'api' | AppVariant;
type Listening = { address: string; close: () => Promise<void> };

type Options = {
  /** Free ones where none are given. */
  ports?: Partial<Record<Site, number>>;
  /** Lets a site answer, if it doesn't get a server of its own. */
  listen?: (site: Site, app: Hono, port?: number) => Promise<Listening>;
  /** The backend's time at its start, as "2026-03-05T10:00:00+05:30"; the real one if not given. */
  startsAt?: string;
  /** Whether answers come without the fields that are null, as those of other backends may. */
  omitsNulls?: boolean;
};

/** Serves the API, the media files and both editions; its state and its clock are its own. */
export async function startServer({ ports = {}, listen = listenAlone, startsAt, omitsNulls }: Options = {}) {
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
    api: await listen('api', site(new Hono()), ports.api),
    player: await listen('player', site(browserBuild('player')), ports.player),
    partner: await listen('partner', site(browserBuild('partner')), ports.partner),
  };

  return {
    state,
    clock,
    operator: createOperator(state),
    requests,
    /** Asks the API without a connection. */
    ask: api.request,
    ...disturb,
    addresses: { api: servers.api.address, player: servers.player.address, partner: servers.partner.address },
    close: async () => {
      await Promise.all(Object.values(servers).map(({ close }) => close()));
    },
  };
}

const keepForAnHour = (_file: string, c: Context) => c.header('Cache-Control', 'public, max-age=3600');

/** Answers under an address of its own. */
export const listenAlone = (_site: Site, { fetch }: Pick<Hono, 'fetch'>, port = 0) =>
  new Promise<Listening & { server: Server }>((resolve, reject) => {
    // It leaves it to those who ask to end an idle connection: a busy machine may take long to hear their next request.
    const serverOptions = { keepAliveTimeout: 0 };
    const server = serve({ fetch, port, serverOptions }, ({ port: taken }) =>
      resolve({ server, address: `http://localhost:${taken}`, close }),
    ) as Server;
    server.on('error', reject);
    const close = () =>
      new Promise<void>((closed) => {
        server.close(() => closed());
        // A request that hangs would keep it open.
        server.closeAllConnections();
      });
  });
