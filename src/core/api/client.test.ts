import assert from 'node:assert/strict';
import { createServer, type ServerResponse } from 'node:http';
import { type AddressInfo } from 'node:net';
import { afterEach, beforeEach, mock, test } from 'node:test';
import { setImmediate as nextTurn } from 'node:timers/promises';

import { API_BASE_URL } from '@/core/config';

import { ApiError, apiRequest, apiRequestWithMeta, setTokenHandler, setUnauthorizedHandler } from './client';

/** What went out since the test began; each waits for the answer that the test gives it. */
let sent: { signal: AbortSignal; answer: (response: Response) => void; fail: (reason: Error) => void }[];

const realFetch = fetch;

const data = (value: unknown) => Response.json({ data: value });

const tookTooLong = { status: 0, code: 'request_timeout', message: /too long to respond/ };
const unreachable = { status: 0, code: 'network_error', message: /^Could not reach the Kevrando server/ };

beforeEach(() => {
  sent = [];
  mock.method(globalThis, 'fetch', (_address: string, { signal }: { signal: AbortSignal }) => {
    return new Promise<Response>((answer, fail) => {
      signal.addEventListener('abort', () => fail(new Error('aborted')));
      sent.push({ signal, answer, fail });
    });
  });
});

afterEach(async () => {
  for (const { answer } of sent) answer(data(null));
  await nextTurn();
  mock.reset();
  setUnauthorizedHandler();
  setTokenHandler();
});

test('callers that ask for the same at the same time share one exchange', async () => {
  const first = apiRequest('/plans', { accessToken: 'ada' });
  const second = apiRequest('/plans', { accessToken: 'ada' });
  assert.equal(sent.length, 1);
  sent[0]!.answer(data('plans'));
  assert.deepEqual(await Promise.all([first, second]), ['plans', 'plans']);

  const third = apiRequest('/plans', { accessToken: 'ada' });
  const fourth = apiRequest('/plans', { accessToken: 'ada' });
  assert.equal(sent.length, 2);
  sent[1]!.fail(new Error('offline'));
  await assert.rejects(third, { code: 'network_error' });
  await assert.rejects(fourth, { code: 'network_error' });

  void apiRequest('/plans', { accessToken: 'ada' });
  assert.equal(sent.length, 3);
});

test('different questions are asked apart, and every write is sent', () => {
  void apiRequest('/plans');
  void apiRequest('/plans', { accessToken: 'ada' });
  void apiRequest('/plans', { accessToken: 'ben' });
  void apiRequest('/plans?page=2');
  void apiRequestWithMeta('/plans');
  void apiRequest('/plans', { method: 'POST' });
  void apiRequest('/plans', { method: 'POST' });
  void apiRequest('/plans', { method: 'DELETE' });
  assert.equal(sent.length, 8);
});

test('those who have waited for a new token share an exchange with those who come with it', async () => {
  setTokenHandler(async (token) => (token === 'old' ? 'new' : token));
  const answers = Promise.all(['old', 'old', 'new'].map((accessToken) => apiRequest('/plans', { accessToken })));
  assert.equal(sent.length, 0);
  await nextTurn();
  assert.equal(sent.length, 1);
  sent[0]!.answer(data('plans'));
  assert.deepEqual(await answers, ['plans', 'plans', 'plans']);
});

test('after a write, nobody gets an answer that was asked for before it', async () => {
  const before = apiRequest('/plans');
  const write = apiRequest('/plans', { method: 'POST' });
  void apiRequest('/plans');
  assert.equal(sent.length, 2);
  sent[1]!.answer(data(null));
  await write;

  const after = apiRequest('/plans');
  assert.equal(sent.length, 3);
  sent[0]!.answer(data('old'));
  assert.equal(await before, 'old');

  const alsoAfter = apiRequest('/plans');
  assert.equal(sent.length, 3);
  sent[2]!.answer(data('new'));
  assert.deepEqual(await Promise.all([after, alsoAfter]), ['new', 'new']);
});

test('a write whose answer is lost may have been done', async () => {
  void apiRequest('/plans');
  const write = apiRequest('/plans', { method: 'POST' });
  sent[1]!.fail(new Error('offline'));
  await assert.rejects(write);
  void apiRequest('/plans');
  assert.equal(sent.length, 3);
});

const odd = (status: number) => ({ name: 'ApiError', message: 'Unexpected API response.', status });

test('an answer is unwrapped, or refused where it is none', async () => {
  const general = { message: 'Something went wrong. Please try again.', status: 502 };
  const envelope = { data: [1], meta: { total: 1 } };
  const conflict = { code: 'conflict', message: 'Already there.', details: { id: 7 } };

  for (const [response, dataAlone, whole] of [
    [() => Response.json(envelope), envelope.data, envelope],
    [() => data(null), null, { data: null }],
    [() => new Response(null, { status: 204 }), undefined, odd(204)],
    [() => new Response(''), odd(200), odd(200)],
    [() => new Response('<html>', { status: 201 }), odd(201), odd(201)],
    [() => Response.json([1]), odd(200), odd(200)],
    [() => Response.json(null), odd(200), odd(200)],
    [() => Response.json({ items: [] }), odd(200), odd(200)],
    [() => new Response('<html>', { status: 502 }), general, general],
    [
      () => Response.json({ error: conflict }, { status: 409 }),
      { ...conflict, status: 409 },
      { ...conflict, status: 409 },
    ],
  ] as const) {
    for (const [request, expected] of [
      [apiRequest, dataAlone],
      [apiRequestWithMeta, whole],
    ] as const) {
      const answer = request<unknown>('/plans');
      sent.pop()!.answer(response());
      if (expected && 'status' in expected) await assert.rejects(answer, expected);
      else assert.deepEqual(await answer, expected);
    }
  }
});

test('the wait for an answer ends', async () => {
  mock.timers.enable({ apis: ['setTimeout'] });
  const silent = apiRequest('/plans', { timeoutMs: 500 });
  mock.timers.tick(499);
  await nextTurn();
  const joined = apiRequest('/plans');
  mock.timers.tick(1);
  for (const request of [silent, joined]) await assert.rejects(request, tookTooLong);
});

test('an answer that stalls or breaks off on its way fails, and those who ask then get another', async (t) => {
  let goOn: (response: ServerResponse) => void = () => undefined;
  const server = createServer((_request, response) => {
    response.writeHead(200, { 'Content-Type': 'application/json' }).write('{"data":', () => goOn(response));
  });
  await new Promise<void>((resolve) => void server.listen(0, resolve));
  t.after(() => server.close().closeAllConnections());
  const { port } = server.address() as AddressInfo;
  mock.method(globalThis, 'fetch', (address: string, options: RequestInit) =>
    realFetch(address.replace(API_BASE_URL, `http://localhost:${port}`), options),
  );

  const stalling = [apiRequest('/plans', { timeoutMs: 300 }), apiRequest('/plans')];
  await Promise.all(stalling.map((request) => assert.rejects(request, tookTooLong)));

  goOn = (response) => response.destroy();
  await assert.rejects(apiRequest('/plans'), unreachable);

  goOn = (response) => response.end('"plans"}');
  assert.equal(await apiRequest('/plans'), 'plans');
});

test('a connection that fails says why', async () => {
  const refused = apiRequest('/plans');
  sent[0]!.fail(new Error('ECONNREFUSED'));
  await assert.rejects(refused, { ...unreachable, details: { cause: 'ECONNREFUSED' } });
});

const refusal = (scheme?: string) =>
  Response.json({ detail: 'Refused.' }, { status: 401, headers: scheme ? { 'WWW-Authenticate': scheme } : {} });

test('a refused token is replaced, twice at most, and renewed once', async () => {
  for (const [name, replacements, refusals, tokens, questions, succeeds] of [
    ['nobody has another', [undefined], 1, ['t0'], ['t0 renew'], false],
    ['the new one works', ['t1'], 1, ['t0', 't1'], ['t0 renew'], true],
    ['the new one is refused', ['t1', undefined], 2, ['t0', 't1'], ['t0 renew', 't1'], false],
    ['the same comes again', ['t1', 't1'], 2, ['t0', 't1'], ['t0 renew', 't1'], false],
    ['the third works', ['t1', 't2'], 2, ['t0', 't1', 't2'], ['t0 renew', 't1'], true],
    ['all are refused', ['t1', 't2', 't3'], 3, ['t0', 't1', 't2'], ['t0 renew', 't1', 't2'], false],
  ] as const) {
    const asked: string[] = [];
    setUnauthorizedHandler(async (token, mayRefresh) => {
      asked.push(mayRefresh ? `${token} renew` : token);
      return replacements[asked.length - 1];
    });
    const used: (string | null)[] = [];
    mock.method(globalThis, 'fetch', async (_address: string, { headers }: RequestInit) => {
      used.push(new Headers(headers).get('Authorization'));
      return used.length > refusals ? data('done') : refusal('Bearer');
    });

    const request = apiRequest('/plans', { accessToken: 't0' });
    if (succeeds) assert.equal(await request, 'done', name);
    else await assert.rejects(request, { status: 401, message: 'Refused.' }, name);
    assert.deepEqual(
      used,
      tokens.map((token) => `Bearer ${token}`),
      name,
    );
    assert.deepEqual(asked, questions, name);
  }
});

test('only a refusal of the bearer token asks for another', async () => {
  let asked = 0;
  setUnauthorizedHandler(async () => {
    asked += 1;
    return undefined;
  });
  for (const [scheme, accessToken, times] of [
    ['  bearer realm="api"', 'ada', 1],
    ['Bearer', 'ada', 1],
    ['Bearers', 'ada', 0],
    ['Basic', 'ada', 0],
    [undefined, 'ada', 0],
    ['Bearer', undefined, 0],
  ] as const) {
    asked = 0;
    const request = apiRequest('/plans', { accessToken });
    sent.pop()!.answer(refusal(scheme));
    await assert.rejects(request, { status: 401 });
    assert.equal(asked, times, `${scheme} for ${accessToken}`);
  }
});

test('a failure to replace the token fails the request', async () => {
  setUnauthorizedHandler(() => Promise.reject(new ApiError('Storage is full.', 0)));
  const request = apiRequest('/plans', { accessToken: 'ada' });
  sent[0]!.answer(refusal('Bearer'));
  await assert.rejects(request, { message: 'Storage is full.' });
});
