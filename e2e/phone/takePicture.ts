import { pathToFileURL } from 'node:url';

import { type AppVariant } from '@/core/buildConfig';
import { cast } from '@backend/seed/logins';
import { startServer } from '@backend/server';
import { launchBrowser } from '@e2e/testing/browser';

import { startAndroidApp } from './androidApp';
import { writePicture } from './picture';
import { goTo, signIn } from './tour';

const [who = 'visitor', screen = '/', ...more] = process.argv.slice(2);
const size = more.find((word) => /^\d+(x\d+)?$/.test(word)) ?? '390';
const [width = 0, height = Math.round((width * 844) / 390)] = size.split('x').map(Number);
const visitors: Record<string, AppVariant> = { visitor: 'player', 'visitor-partner': 'partner' };
const person = who in cast ? (who as keyof typeof cast) : undefined;
const edition = person ? cast[person].edition : visitors[who];

async function takePicture() {
  if (!edition) throw new Error(`Nobody is called "${who}", but ${Object.keys({ ...visitors, ...cast }).join(', ')}.`);
  const server = await startServer();
  const app = await startAndroidApp({ edition, api: server.addresses.api, width, height });
  const browser = await launchBrowser();
  try {
    await app.quiet();
    // Before the first screen loads.
    for (const [, deed, requests] of more.join('\n').matchAll(/^(fail|hang) (.+)$/gm)) {
      server[deed as 'fail' | 'hang'](requests!);
    }
    if (person) await signIn(app, person);
    await goTo(app, screen);

    const page = await browser.newPage({ viewport: { width, height }, deviceScaleFactor: 2 });
    const path = writePicture([who, screen, ...more].join(' '), app.boxes());
    await page.goto(pathToFileURL(path).href, { waitUntil: 'networkidle' });
    const picture = path.replace('.html', '.png');
    await page.screenshot({ path: picture, fullPage: true });
    console.log([...app.complaints, picture].join('\n'));
  } finally {
    app.stop();
    await browser.close();
    await server.close();
  }
}

void takePicture();
