import { API_BASE_URL } from '@/core/config';
import { parseJson } from '@/core/parseJson';

import { readFailure } from './failure';

type RequestOptions = {
  method?: 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';
  /** Sent as JSON. */
  body?: object;
  accessToken?: string;
  /** How long to wait for the whole answer. */
  timeoutMs?: number;
};

/** Why a request failed, in a sentence that screens show. `status` is 0 when no response arrived. */
export class ApiError extends Error {
  override name = 'ApiError';

  constructor(
    message: string,
    readonly status: number,
    readonly code?: string,
    readonly details?: unknown,
  ) {
    super(message);
  }
}

/** Gives the token that replaces a refused one, if there is one. */
export type UnauthorizedHandler = (refusedToken: string, mayRefresh: boolean) => Promise<string | undefined>;

let unauthorizedHandler: UnauthorizedHandler | undefined;

export function setUnauthorizedHandler(handler?: UnauthorizedHandler) {
  unauthorizedHandler = handler;
}

/** Gives the token that a login uses by now in place of one of its own. It takes a while when that has to be renewed. */
export type TokenHandler = (accessToken: string) => string | Promise<string>;

let tokenHandler: TokenHandler | undefined;

export function setTokenHandler(handler?: TokenHandler) {
  tokenHandler = handler;
}

/** Also for what goes to the backend by another way than a request. */
export const newestToken = (accessToken: string) => tokenHandler?.(accessToken) ?? accessToken;

let forbiddenHandler: (() => void) | undefined;

/** Hears of each request that its login may not make: its rights may have changed. */
export function setForbiddenHandler(handler?: () => void) {
  forbiddenHandler = handler;
}

/** Answers the `data` of the response, or nothing when it has no content. */
export const apiRequest = <Data = void>(path: string, options?: RequestOptions) =>
  request('data', path, options) as Promise<Data>;

/** Answers the whole response, `data` and `meta`: for lists that come in pages. */
export const apiRequestWithMeta = <Envelope>(path: string, options?: RequestOptions) =>
  request('meta', path, options) as Promise<Envelope>;

type Result = 'data' | 'meta';

/** The GETs that are under way, by what they ask for. */
const inFlight = new Map<string, Promise<unknown>>();

function request(result: Result, path: string, options: RequestOptions = {}) {
  const token = options.accessToken && newestToken(options.accessToken);
  const send = (accessToken?: string) => share(result, path, { ...options, accessToken });
  return typeof token === 'object' ? token.then(send) : send(token);
}

/** Callers that ask for the same at the same time share one exchange. */
function share(result: Result, path: string, options: RequestOptions) {
  const { method = 'GET', body, accessToken = 'public' } = options;
  if (method !== 'GET' || body) return execute(result, path, options);

  const key = `${result}:${accessToken}:${path}`;
  const underWay = inFlight.get(key);
  if (underWay) return underWay;

  const started = execute(result, path, options).finally(() => {
    if (inFlight.get(key) === started) inFlight.delete(key);
  });
  inFlight.set(key, started);
  return started;
}

async function execute(result: Result, path: string, options: RequestOptions) {
  if (!path.startsWith('/')) throw new Error('No path leads to an id that is empty or a step to another path.');
  const {
    response: { ok, status },
    text,
  } = await exchangeWithRecovery(path, options);
  const body = parseJson(text);
  if (!ok) {
    if (status === 403 && options.accessToken) forbiddenHandler?.();
    const { message, code, details } = readFailure(body);
    throw new ApiError(message, status, code, details);
  }
  if (result === 'data' && status === 204) return undefined;
  if (typeof body !== 'object' || body == null || !('data' in body)) {
    throw new ApiError('Unexpected API response.', status);
  }
  return result === 'data' ? body.data : body;
}

type Answer = { response: Response; text: string };

/** Repeats a request whose token was refused with the token that replaces it, twice at most. */
async function exchangeWithRecovery(path: string, options: RequestOptions, attempt = 1): Promise<Answer> {
  const { accessToken } = options;
  const answer = await exchange(path, options);
  if (!accessToken || !unauthorizedHandler || !isBearerRefusal(answer.response)) return answer;

  const replacement = await unauthorizedHandler(accessToken, attempt === 1);
  const isLast = attempt === 3 || (attempt === 2 && replacement === accessToken);
  if (!replacement || isLast) return answer;
  return exchangeWithRecovery(path, { ...options, accessToken: replacement }, attempt + 1);
}

/** A wrong password is a 401 too, but says nothing of the token. */
const isBearerRefusal = ({ status, headers }: Response) =>
  status === 401 && /^\s*bearer(\s|$)/i.test(headers.get('WWW-Authenticate') ?? '');

/** Ends with the answer's last byte: one that stalls on the way fails as well, and one that breaks off. */
async function exchange(path: string, { method = 'GET', body, accessToken, timeoutMs = 30_000 }: RequestOptions) {
  const timeout = new AbortController();
  const timer = setTimeout(() => timeout.abort(), timeoutMs);
  try {
    const response = await fetch(API_BASE_URL + path, {
      method,
      headers: {
        Accept: 'application/json',
        'Content-Type': 'application/json',
        ...(accessToken && { Authorization: `Bearer ${accessToken}` }),
      },
      body: body && JSON.stringify(body),
      signal: timeout.signal,
    });
    return { response, text: await response.text() };
  } catch (cause) {
    throw timeout.signal.aborted ? tookTooLong() : unreachable(cause);
  } finally {
    clearTimeout(timer);
    // What was asked before this write would show the old state to those who ask from now on.
    if (method !== 'GET') inFlight.clear();
  }
}

const tookTooLong = () =>
  new ApiError(
    'The Kevrando server took too long to respond. Check your connection and try again.',
    0,
    'request_timeout',
  );

const unreachable = (cause: unknown) =>
  new ApiError(
    'Could not reach the Kevrando server. Check your Wi-Fi and try again.',
    0,
    'network_error',
    cause instanceof Error && cause.message ? { cause: cause.message } : undefined,
  );
