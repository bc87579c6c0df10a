import assert from 'node:assert/strict';
import { readdirSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { test } from 'node:test';

import { type ExpectedRequest } from '@/core/api/testing/expectedRequest';
import { type Operation } from '@backend/http/operation';

/** What the modules of a folder with this ending export, by name. */
const exportsOf = <Exported>(folder: string, ending: string) =>
  Object.assign(
    {},
    ...readdirSync(folder)
      .filter((file) => file.endsWith(ending))
      .map((file) => require(join(folder, file))),
  ) as Record<string, Exported>;

const clients = exportsOf<Record<string, unknown>>(resolve('src/core/api'), 'Api.ts');
const requests = Object.values(exportsOf<ExpectedRequest[]>(resolve('src/core/api/testing'), 'Requests.ts')).flat();

const matches = (path: string, address: string) =>
  new RegExp(`^${path.replaceAll(/:\w+/g, '[^/]+')}$`).test(new URL(address, 'http://backend').pathname);

for (const [namespace, operations] of Object.entries(exportsOf<Record<string, Operation>>(__dirname, 'Api.ts'))) {
  const client = clients[namespace];
  if (!client) continue;
  test(`${namespace} takes what the app sends`, () => {
    for (const [name, oneOrMore] of Object.entries(operations)) {
      const sent = requests.filter(({ operation }) => operation === client[name]).map((row) => row.sent);
      assert.notEqual(sent.length, 0);
      for (const { request, body } of sent) {
        const [method, address = ''] = request.split(' ');
        const operation = [oneOrMore].flat().find((one) => one.method === method && matches(one.path, address));
        assert.ok(operation, `${name} doesn't answer ${request}.`);
        const query = Object.fromEntries(new URL(address, 'http://backend').searchParams);
        assert.doesNotThrow(() => operation.check({ query, body }), request);
      }
    }
  });
}
