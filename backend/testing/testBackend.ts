import { type TestContext } from 'node:test';

import { readFailure } from '@/core/api/failure';
import { type AuthTokens } from '@/core/api/records/account';
import { cast, PASSWORD } from '@backend/seed/logins';
import { startServer } from '@backend/server';

type Sent = { body?: object; token?: string };

/** A backend that lasts as long as the test, and the means to ask it over HTTP. */
export async function testBackend(test: TestContext) {
  const server = await startServer();
  test.after(server.close);

  /** Sends a request, written as "GET /players/me". */
  const ask = async <Data = unknown>(request: string, { body, token }: Sent = {}) => {
    const [method, path] = request.split(' ');
    const response = await fetch(`${server.addresses.api}/api/v1${path}`, {
      method,
      headers: token ? { Authorization: `Bearer ${token}` } : {},
      body: body && JSON.stringify(body),
    });
    const text = await response.text();
    const answer: { data: Data; meta?: { total: number } } = JSON.parse(text || '{}');
    return {
      ...answer,
      status: response.status,
      /** What the app would tell the user. */
      complaint: response.ok ? undefined : readFailure(answer).message,
      /** The app would renew its token, or sign out. */
      refusesToken: response.headers.get('WWW-Authenticate') === 'Bearer',
    };
  };

  const signIn = async (who: keyof typeof cast) => {
    const body = { identifier: cast[who].login.email, password: PASSWORD };
    return (await ask<AuthTokens>('POST /auth/login', { body })).data;
  };

  return { ...server, ask, signIn };
}
