import { Hono } from 'hono';

import { operations } from '@backend/api/operations';
import { fileFor } from '@backend/domain/files';
import { type Caller, callerOf } from '@backend/domain/tokens';
import { Paged } from '@backend/page';
import { Refusal, RefusedToken } from '@backend/refusal';
import { type State } from '@backend/state';

import { type Disturbances } from './disturbances';
import { type Operation } from './operation';

const BASE = '/api/v1';

/** A request as a test sees it afterwards. */
export type LoggedRequest = {
  method: string;
  /** As it was sent, without "/api/v1". */
  path: string;
  query: Record<string, string>;
  /** Without passwords, numbers of bank accounts and the content of files. */
  body: unknown;
  /** The e-mail address of who asked. */
  login?: string | null;
  /** None until it is answered. */
  status?: number;
};

type Backend = {
  state: State;
  requests: LoggedRequest[];
  /** Holds a request up before it is answered, and may replace its answer. */
  meet: Disturbances['meet'];
  /** Answers without the fields that are null, as other backends do. */
  omitsNulls?: boolean;
};

export function createApi({ state, requests, meet, omitsNulls = false }: Backend) {
  const api = new Hono<{ Variables: { caller?: Caller } }>().basePath(BASE);

  api.use(async (c, next) => {
    const caller = callerOf(state, c.req.header('Authorization')?.replace(/^Bearer /, ''));
    c.set('caller', caller);

    const request: LoggedRequest = {
      method: c.req.method,
      path: operationPath(c.req.url),
      query: { ...c.req.query() },
      body: parse(await c.req.text(), blot),
      login: caller?.login.email,
    };
    requests.push(request);
    await next();
    request.status = c.res.status;
  });

  api.use(async (c, next) => {
    const replacement = await meet(`${c.req.method} ${operationPath(c.req.url)}`);
    await next();
    if (replacement) c.res = replacement;
  });

  for (const { method, path, answer } of operations.toSorted(namedSegmentsFirst)) {
    api.on(method, path, async (c, next) => {
      // "/tournaments/nearby" is no tournament: it asks for another operation, which nobody has built yet.
      if (Object.values<string>(c.req.param()).some((id) => /^[a-z]+$/.test(id))) return next();
      const { caller } = c.var;
      if (c.req.header('Authorization') && !caller) throw new RefusedToken();
      const body = parse(await c.req.text());
      const data = await answer({ state, caller, params: c.req.param(), query: c.req.query(), body });
      if (data === undefined) return c.body(null, 204);
      const whole = data instanceof Paged ? data : { data };
      return c.json(omitsNulls ? withoutNulls(whole) : whole);
    });
  }

  api.get('/media/:fileId', (c) => {
    const { content, type } = fileFor(state, c.req.param('fileId'), c.var.caller?.login);
    return c.body(content, 200, { 'Content-Type': type });
  });

  api.all('*', ({ req }) => {
    throw new Refusal(501, `The development backend doesn't know ${req.method} ${req.path} yet.`);
  });

  api.onError((error, c) => {
    const refusal = error instanceof Refusal ? error : new Refusal(500, 'The development backend failed.');
    if (refusal !== error) console.error(error);
    if (refusal instanceof RefusedToken) c.header('WWW-Authenticate', 'Bearer');
    const { status, code, message, details } = refusal;
    return c.json({ error: { code, message, details } }, status);
  });

  return api;
}

const operationPath = (url: string) => new URL(url).pathname.slice(BASE.length);

function parse(body: string, revive?: (key: string, value: unknown) => unknown): unknown {
  try {
    return body ? JSON.parse(body, revive) : undefined;
  } catch {
    throw new Refusal(400, 'The body is no JSON.');
  }
}

/** "data" stays: without it, it would be no answer. */
const withoutNulls = (answer: object): object =>
  JSON.parse(JSON.stringify(answer, (key, value: unknown) => (key === 'data' ? value : (value ?? undefined))));

const blot = (key: string, value: unknown) => (/password|^account_number|_base64$/.test(key) ? '***' : value);

/** "/academies/home" must be asked before "/academies/:academyId", whatever their order in the tables. */
const namedSegmentsFirst = (a: Operation, b: Operation) => (sortKey(a.path) < sortKey(b.path) ? -1 : 1);
const sortKey = (path: string) => path.replaceAll(/:\w+/g, '~');
