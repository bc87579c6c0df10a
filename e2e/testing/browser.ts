import { resolve } from 'node:path';

import { chromium } from 'playwright-core';

const unpacked = resolve('node_modules/.cache/chromium');
const chosen = process.env.CHROMIUM;

/** The tests' own browser, or the one that the environment names. */
export const launchBrowser = () =>
  chromium.launch({
    executablePath: chosen ?? `${unpacked}/chromium`,
    // No request leaves this machine.
    args: ['--host-resolver-rules=MAP * ~NOTFOUND, EXCLUDE localhost'],
    env: chosen
      ? process.env
      : { ...process.env, LD_LIBRARY_PATH: `${unpacked}/al2023/lib`, FONTCONFIG_PATH: '/etc/fonts' },
  });
