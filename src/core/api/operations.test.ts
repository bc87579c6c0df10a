import assert from 'node:assert/strict';
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { mock, test } from 'node:test';

import { API_BASE_URL } from '@/core/config';

import { type ExpectedRequest } from './testing/expectedRequest';

/** What the modules with this ending export, by name. */
const exportsOf = (folder: string, ending: string) =>
  readdirSync(join(__dirname, folder))
    .filter((file) => file.endsWith(ending))
    .flatMap((file) => Object.entries<object>(require(join(__dirname, folder, file))));

const tables = exportsOf('testing', 'Requests.ts').flatMap(([, rows]) => rows as ExpectedRequest[]);

for (const [namespace, operations] of exportsOf('.', 'Api.ts')) {
  test(`${namespace} sends what the tables say`, async () => {
    for (const [name, operation] of Object.entries(operations)) {
      const rows = tables.filter((row) => row.operation === operation);
      assert.notEqual(rows.length, 0, `No table in testing/ has a row for ${namespace}.${name}.`);
      for (const { call, sent } of rows) assert.deepEqual({ [name]: await requestOf(call) }, { [name]: sent });
    }
  });
}

/** Lets a call wait in vain for its answer. */
async function requestOf(call: () => Promise<unknown>) {
  const fetch = mock.method(globalThis, 'fetch', (_address: string, { signal }: RequestInit) => {
    return new Promise((_answer, abort) => signal?.addEventListener('abort', abort));
  });
  mock.timers.enable({ apis: ['setTimeout', 'Date'] });
  const failure = assert.rejects(call(), { code: 'request_timeout' });
  mock.timers.runAll();
  const timeoutMs = Date.now();
  await failure;
  mock.reset();

  const [address, { method, headers, body }] = fetch.mock.calls[0]!.arguments as [string, RequestInit];
  const { authorization, ...otherHeaders } = Object.fromEntries(new Headers(headers));
  assert.deepEqual(otherHeaders, { accept: 'application/json', 'content-type': 'application/json' });
  return {
    request: `${method} ${address.replace(API_BASE_URL, '')}`,
    body: body ? JSON.parse(body as string) : undefined,
    accessToken: authorization?.replace('Bearer ', ''),
    timeoutMs,
  };
}
