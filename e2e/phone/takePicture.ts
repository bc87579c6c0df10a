import { cast } from '@backend/seed/logins';
import { startServer } from '@backend/server';
import { launchBrowser } from '@e2e/testing/browser';

import { startAndroidApp } from './androidApp';
import { writePicture } from './picture';
import { goTo, signIn } from './tour';

const [who = 'visitor', screen = '/', ...more] = process.argv.slice(2);
const width = Number(more.find((word) => /^\d+$/.test(word)) ?? 390);
const height = Math.round((width * 844) / 390);
const person = who in cast ? (who as keyof typeof cast) : undefined;
const edition = person ? cast[person].edition : who.endsWith('partner') ? 'partner' : 'player';

async function takePicture() {
  const server = await startServer();
  const app = await startAndroidApp({ edition, api: server.addresses.api, width, height });
  const browser = await launchBrowser();
  try {
    await app.quiet();
    if (person) await signIn(app, person);
    for (const [, deed, requests] of more.join('\n').matchAll(/^(fail|hang) (.+)$/gm)) {
      server[deed as 'fail' | 'hang'](requests!);
    }
    await goTo(app, screen);

    const page = await browser.newPage({ viewport: { width, height }, deviceScaleFactor: 2 });
    const path = writePicture(`${who} ${screen} ${width}`, app.boxes());
    await page.goto(`file://${path}`, { waitUntil: 'networkidle' });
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
