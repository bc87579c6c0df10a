// Sees to the tests' browser: the one that the environment names in CHROMIUM, one that comes compressed in a package for
// Linux on x64, or elsewhere one that is installed.
import { existsSync, mkdirSync, renameSync, rmSync } from 'node:fs';
import { resolve } from 'node:path';

const { platform, arch, env } = process;
if (env.CHROMIUM || platform !== 'linux' || arch !== 'x64') await tryInstalled();
else await unpack();

async function tryInstalled() {
  const { require } = await import('tsx/cjs/api');
  const { launchBrowser } = require('../e2e/testing/browser.ts', import.meta.url);
  const browser = await launchBrowser().catch(() => {
    console.error(
      env.CHROMIUM
        ? `CHROMIUM names ${env.CHROMIUM}, which starts no browser.`
        : 'No browser starts for the tests. Install Chrome or Edge, or name the program of a Chromium in CHROMIUM.',
    );
    process.exit(1);
  });
  await browser.close();
}

async function unpack() {
  const place = resolve('node_modules/.cache/chromium');
  if (existsSync(place)) return;
  const unpacked = `${place}.new`;
  rmSync(unpacked, { recursive: true, force: true });
  mkdirSync(unpacked, { recursive: true });
  // The package writes to the system's temporary folder, and the libraries only where it believes that they are missing.
  Object.assign(env, { TMPDIR: unpacked, AWS_EXECUTION_ENV: 'AWS_Lambda_nodejs20.x' });
  const { default: chromium } = await import('@sparticuz/chromium');
  await chromium.executablePath();
  renameSync(unpacked, place);
}
