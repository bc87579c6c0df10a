import { type Browser, type Disposable, type Page } from 'playwright-core';

import { launchBrowser } from '@e2e/testing/browser';

const device = {
  viewport: { width: 390, height: 844 },
  hasTouch: true,
  isMobile: true,
  locale: 'en-IN',
  timezoneId: 'Asia/Kolkata',
  reducedMotion: 'reduce',
} as const;

/** What the tests listen to. */
const listened = ['console', 'pageerror', 'request', 'requestfinished', 'requestfailed'];

let browser: Promise<Browser> | undefined;
// An empty message says that no more tests come.
process.on('message', async (file) => {
  if (!file) await (await browser)?.close();
});

/** The scripts are those that the test runs at each start. */
type Phone = { page: Page; scripts: Disposable[] };
/** Phones that earlier tests have given back, by the address of their app, and by whether their clock can be turned. */
const idle: Record<string, Phone[]> = {};

/**
 * A phone as good as new. In a page that has been there before, an app starts with half the work, as the browser still
 * knows its code; and an app is what most tests start most often.
 */
export async function takePhone(baseURL: string, time?: string) {
  const likeIt = (idle[`${baseURL} ${Boolean(time)}`] ??= []);
  const phone = likeIt.pop() ?? (await makePhone(baseURL));
  const { page, scripts } = phone;
  if (time) await page.clock.install({ time });

  /** Takes off it what the test has left there. */
  const giveBack = async () => {
    const context = page.context();
    for (const event of listened) page.removeAllListeners(event);
    await Promise.all(scripts.splice(0).map((one) => one.dispose()));
    if (time) await page.clock.resume();
    await page.goto('about:blank');
    const others = context.pages().filter((one) => one !== page);
    await Promise.all(others.map((one) => one.close()));
    // A clock that only the test has put in can't be taken out again.
    if (!time && (await page.evaluate(() => !Function.prototype.toString.call(Date).includes('[native code]')))) {
      await context.close();
      return;
    }

    await page.setViewportSize(device.viewport);
    const tab = await context.newCDPSession(page);
    await tab.send('Storage.clearDataForOrigin', { origin: baseURL, storageTypes: 'all' });
    await tab.send('Page.resetNavigationHistory');
    // The apps that have run here would fill gigabytes before the browser does this by itself.
    await tab.send('HeapProfiler.collectGarbage');
    await tab.detach();
    likeIt.push(phone);
  };
  return { page, giveBack };
}

async function makePhone(baseURL: string): Promise<Phone> {
  const context = await (await (browser ??= launchBrowser())).newContext({ ...device, baseURL });
  // On a machine that may be busy.
  context.setDefaultTimeout(60_000);
  const page = await context.newPage();
  const scripts: Disposable[] = [];
  const add = page.addInitScript.bind(page);
  page.addInitScript = async (...script) => {
    const added = await add(...script);
    scripts.push(added);
    return added;
  };
  return { page, scripts };
}
