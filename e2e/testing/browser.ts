import { resolve } from 'node:path';

import { chromium } from 'playwright-core';

const unpacked = resolve('node_modules/.cache/chromium');
const chosen = process.env.CHROMIUM;

/** The tests' own browser, or the one that the environment names. */
export const launchBrowser = () =>
  chromium.launch({
    executablePath: chosen ?? `${unpacked}/chromium`,
    args: [
      // No request leaves this machine.
      '--host-resolver-rules=MAP * ~NOTFOUND, EXCLUDE localhost',
      // No app lives long enough for optimised code or a collected heap to pay off.
      '--js-flags=--no-opt --no-maglev --single-threaded --min-semi-space-size=32 --initial-heap-size=300',
    ],
    env: chosen
      ? process.env
      : { ...process.env, LD_LIBRARY_PATH: `${unpacked}/al2023/lib`, FONTCONFIG_PATH: '/etc/fonts' },
  });
