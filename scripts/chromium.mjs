// Unpacks the tests' browser, which comes compressed in a package.
import { existsSync, mkdirSync, renameSync, rmSync } from 'node:fs';
import { resolve } from 'node:path';

const place = resolve('node_modules/.cache/chromium');
if (!existsSync(place)) {
  const unpacked = `${place}.new`;
  rmSync(unpacked, { recursive: true, force: true });
  mkdirSync(unpacked, { recursive: true });
  // The package writes to the system's temporary folder, and the libraries only where it believes that they are missing.
  Object.assign(process.env, { TMPDIR: unpacked, AWS_EXECUTION_ENV: 'AWS_Lambda_nodejs20.x' });
  const { default: chromium } = await import('@sparticuz/chromium');
  await chromium.executablePath();
  renameSync(unpacked, place);
}
