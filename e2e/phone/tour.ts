import assert from 'node:assert/strict';
import { existsSync, readdirSync } from 'node:fs';
import { resolve } from 'node:path';
import { test } from 'node:test';

import { type AppVariant } from '@/core/buildConfig';
import { cast, PASSWORD } from '@backend/seed/logins';
import { startServer } from '@backend/server';
import { type State } from '@backend/state';

import { type AndroidApp, startAndroidApp } from './androidApp';
import { checks, faultsOf } from './checks';
import { writePicture } from './picture';

type Visitor = keyof typeof cast | 'visitor';

/** A usual phone, and small ones that have to do with long names; one of them also with a backend that omits nulls. */
const phones = {
  usual: { width: 390, height: 844, hasLongNames: false, omitsNulls: false },
  small: { width: 360, height: 640, hasLongNames: true, omitsNulls: true },
  smallest: { width: 320, height: 568, hasLongNames: true, omitsNulls: false },
};

const noComplaint = 'every screen opens without a complaint';

/** The screens that each role visits. One is an address, and after it what to press there: "/home > Notifications". */
type Visits = Partial<Record<Visitor, string[]>>;

/** What the module `screens.ts` of a feature exports by the name of each edition. */
export type ScreensIn = (state: State) => Visits;

/** How many screens one app opens: with all that lie below it, each takes longer than the one before. */
const MOST = 30;

/** How many apps run side by side: among more, an answer takes too long on a busy machine. */
const LANES = 4;

function visitsIn(edition: AppVariant, state: State) {
  const visits = new Map<string, string[]>();
  const paths = readdirSync('e2e').map((feature) => resolve('e2e', feature, 'screens.ts'));
  for (const path of paths.filter(existsSync)) {
    const screens = require(path) as Partial<Record<AppVariant, ScreensIn>>;
    for (const [who, added] of Object.entries(screens[edition]?.(state) ?? {})) {
      visits.set(who, [...(visits.get(who) ?? []), ...added]);
    }
  }
  return [...visits].flatMap(([who, screens]) =>
    Array.from({ length: Math.ceil(screens.length / MOST) }, (_, part): [Visitor, string[], number] => [
      who as Visitor,
      screens.slice(part * MOST, (part + 1) * MOST),
      part,
    ]),
  );
}

/** Visits the screens of an edition in each role, on one of the phones: one test for each check. */
export function tour(edition: AppVariant, phone: keyof typeof phones) {
  const faults = new Map<string, { check: string; text: string }>();

  async function visitAll() {
    const { hasLongNames, omitsNulls, ...size } = phones[phone];
    const server = await startServer({ omitsNulls });
    try {
      if (hasLongNames) lengthenNames(server.state);
      const visits = visitsIn(edition, server.state);
      const goThrough = async ([who, screens, part]: (typeof visits)[number]) => {
        const app = await startAndroidApp({ edition, api: server.addresses.api, ...size });
        try {
          await app.quiet();
          if (who !== 'visitor') await signIn(app, who);
          // Some begin with the screen that their login starts on.
          let last = part === 0 ? '' : app.texts().join();
          for (const screen of screens) last = await visit(app, screen, last);
        } finally {
          app.stop();
        }
      };
      const runLane = async () => {
        for (let next = visits.shift(); next; next = visits.shift()) await goThrough(next);
      };
      await Promise.all(Array.from({ length: LANES }, runLane));
    } finally {
      await server.close();
    }
  }

  async function visit(app: AndroidApp, screen: string, last: string) {
    const labels = await goTo(app, screen);
    const texts = app.texts().join();
    // The router ignores an address that it refuses.
    if (texts === last) app.complaints.push('It shows the same as the screen before it.');

    const place = screen.replaceAll(/[0-9a-f-]{36}/g, 'ID').replace(/\?\S*/, '');
    const { width } = app.boxes()[0]!;
    const complaints = app.complaints.splice(0).map((name) => ({ check: noComplaint, name, details: '' }));
    const found = [...complaints, ...faultsOf(app.shown())];
    if (found.length > 0) writePicture(`android ${edition} ${place} ${width}`, app.boxes());
    for (const { check, name, details } of found) {
      faults.set(`${check} ${place} ${name}`, { check, text: `${place}, ${width} wide: ${name} ${details}`.trim() });
    }
    if (labels.length > 0) await app.back();
    // An editor asks before it gives up what was chosen there.
    if (app.texts().includes('Discard')) await app.press('Discard');
    return texts;
  }

  let end: Promise<unknown> | undefined;
  for (const check of [noComplaint, ...Object.keys(checks)]) {
    test(`${edition}, ${phone} phone: ${check}`, async () => {
      await (end ??= visitAll());
      const found = [...faults.values()].filter((fault) => fault.check === check);
      assert.deepEqual(
        found.map(({ text }) => text),
        [],
      );
    });
  }
}

/** Opens an address, and presses what stands after it. */
export async function goTo(app: AndroidApp, screen: string) {
  const [address, ...labels] = screen.split(' > ');
  await app.open(address!);
  for (const label of labels) await app.press(label);
  return labels;
}

export async function signIn(app: AndroidApp, who: keyof typeof cast) {
  await app.open('/sign-in');
  await app.fill('Email or mobile', cast[who].login.email);
  await app.fill('Password', PASSWORD);
  await app.press('LOGIN');
  // On a busy machine the way from there to the start screen takes a while, and would end what is opened meanwhile.
  await app.seesNo('WELCOME BACK');
  await app.quiet();
}

/** Such names occur, and words of such a length. */
function lengthenNames(records: object) {
  for (const [key, value] of Object.entries(records)) {
    if (typeof value === 'object' && value) lengthenNames(value);
    const isName = ['name', 'full_name', 'title'].includes(key) && typeof value === 'string';
    if (isName) Object.assign(records, { [key]: `Balasubramaniam ${value} of Thiruvananthapuram` });
  }
}
