import assert from 'node:assert/strict';
import { type TestContext } from 'node:test';

import { type AuthTokens } from '@/core/api/records/account';
import { type AppVariant } from '@/core/buildConfig';
import { type AuthSession } from '@/core/session/authSession';
import { buildSession } from '@/core/session/buildSession';
import { getInitialAuthenticatedRoute } from '@/core/session/roles';
import { type SimulatedPhone } from '@/platform/simulatedPhone';
import { cast, PASSWORD } from '@backend/seed/logins';
import { startServer } from '@backend/server';

import { holdPresses } from './holdPresses';
import { listen } from './lasting/listen';
import { takePhone } from './lasting/phones';
import { personAt } from './person';

type Options = {
  /** The time at which the test begins, for the backend and for the phones, as "2026-03-05T10:00:00+05:30". */
  startsAt?: string;
  /** How the phones differ from the usual one. */
  phone?: Partial<SimulatedPhone>;
  /** Whether the backend leaves out what is null, as others do. */
  omitsNulls?: boolean;
};

/**
 * A backend with both editions, and people who use them, each on a phone of their own. It lasts as long as the test, and
 * fails it when a page complains in its console.
 */
export async function testApp(test: TestContext, { startsAt, phone, omitsNulls }: Options = {}) {
  const server = await startServer({ listen, startsAt, omitsNulls });
  const phones: Awaited<ReturnType<typeof takePhone>>[] = [];
  const complaints: string[] = [];
  // A busy machine is late with the fonts.
  const tolerated = ['preloaded using link preload but not used within a few seconds', '12000ms timeout exceeded'];

  const open = async (edition: AppVariant, address = '/', session?: AuthSession) => {
    const { page, giveBack } = await takePhone(server.addresses[edition], startsAt);
    phones.push({ page, giveBack });
    const person = personAt(page);
    await page.addInitScript(holdPresses);
    if (phone) await page.addInitScript(`globalThis.phone = ${JSON.stringify(phone)}`);
    page.on('pageerror', (error) => complaints.push(error.stack ?? error.message));
    page.on('console', (message) => {
      const complaint = `${message.text()} (${message.location().url})`;
      if (['error', 'warning'].includes(message.type())) complaints.push(complaint);
    });
    const stored = [`kevrando.${edition}.auth.session`, JSON.stringify(session)];
    const store = session && (await page.addInitScript(([key, text]) => localStorage.setItem(key!, text!), stored));
    await page.goto(address);
    // A later start finds what the app has stored itself.
    await store?.dispose();
    return person;
  };

  test.after(async () => {
    const unexpected = complaints.filter((complaint) => !tolerated.some((text) => complaint.includes(text)));
    const { passed } = test as TestContext & { passed: boolean };
    try {
      if (!passed) console.log([...unexpected, ...(await takePictures())].join('\n'));
    } finally {
      // An app that goes on would ask the next test's backend.
      await Promise.all(phones.map(({ page, giveBack }) => (passed ? giveBack() : page.context().close())));
      await server.close();
    }
    assert.deepEqual(unexpected, [], 'A page complained.');
  });

  const takePictures = () =>
    Promise.all(
      phones.map(async ({ page }, index) => {
        const path = `dist/pictures/${test.name.replaceAll(/\W+/g, '-')}-${index + 1}.png`;
        await page.screenshot({ path });
        return `See ${path}`;
      }),
    );

  /** One of the seed's people, who has signed in before, opens the app, perhaps by an address. */
  const signIn = async (who: keyof typeof cast, address?: string) => {
    const { edition, login } = cast[who];
    const ask = async <Data>(path: string, options: RequestInit) =>
      ((await (await server.ask(`/api/v1${path}`, options)).json()) as { data: Data }).data;
    const tokens = await ask<AuthTokens>('/auth/login', {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify({ identifier: login.email, password: PASSWORD }),
    });
    const headers = { authorization: `Bearer ${tokens.access_token}` };
    const session = await buildSession(tokens, {
      playerApi: { listMine: () => ask('/players/me', { headers }) },
      staffApi: { listMyAcademies: () => ask('/staff/me/academies', { headers }) },
      now: () => (startsAt ? Date.parse(startsAt) : Date.now()),
    });
    // Without an address the brand would play first.
    const start = getInitialAuthenticatedRoute(session, edition).replace(/\/\(\w+\)/, '');
    const person = await open(edition, address ?? start, session);
    // The app has started once a screen shows.
    await person.page.getByRole('heading').filter({ visible: true }).first().waitFor();
    return person;
  };

  /** Takes complaints that contain this text as wanted. */
  const tolerate = (text: string) => tolerated.push(text);

  return {
    ...server,
    tolerate,

    fail: (...[requests, status = 500, message]: Parameters<typeof server.fail>) => {
      tolerate(`status of ${status}`);
      return server.fail(requests, status, message);
    },

    loseAnswer: (requests: string) => {
      tolerate('net::ERR_CONTENT_LENGTH_MISMATCH');
      server.loseAnswer(requests);
    },

    /** Someone without a login opens an edition. */
    open,

    signIn,

    /** The same, over the start screen, which stays below. */
    signInAtHome: async (who: keyof typeof cast, address: string) => {
      const person = await signIn(who);
      await person.goTo(address);
      return person;
    },
  };
}
