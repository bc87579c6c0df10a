import { existsSync } from 'node:fs';
import { resolve } from 'node:path';

import { chromium, type LaunchOptions } from 'playwright-core';

const unpacked = resolve('node_modules/.cache/chromium');
const chosen = process.env.CHROMIUM;

const packaged = {
  executablePath: `${unpacked}/chromium`,
  // A machine may have no fonts, and without any the browser ends: there it takes those that came with it.
  env: { ...process.env, LD_LIBRARY_PATH: `${unpacked}/al2023/lib`, XDG_DATA_HOME: unpacked },
};
const installed = [{ channel: 'chrome' }, { channel: 'msedge' }, { executablePath: '/usr/bin/chromium' }] as const;

const launch = (browser: LaunchOptions) =>
  chromium.launch({
    ...browser,
    args: [
      // No request leaves this machine.
      '--host-resolver-rules=MAP * ~NOTFOUND, EXCLUDE localhost',
      // No app lives long enough for optimised code or a collected heap to pay off.
      '--js-flags=--no-opt --no-maglev --single-threaded --min-semi-space-size=32 --initial-heap-size=300',
    ],
  });

/** The browser that the environment names, the tests' own where it could be unpacked, or the first that is installed. */
export function launchBrowser() {
  if (chosen) return launch({ executablePath: chosen });
  if (existsSync(unpacked)) return launch(packaged);
  const [first, ...others] = installed;
  return others.reduce((tried, browser) => tried.catch(() => launch(browser)), launch(first));
}
