import { type Page, type Request } from 'playwright-core';

export type Person = ReturnType<typeof personAt>;

/** What a person does at a phone, from before an app starts there. Whatever this lacks, `page` has. */
export const personAt = (page: Page) => {
  const underWay = new Set<Request>();
  page.on('request', (request) => {
    // Those of the last page may never be told to have ended.
    if (request.isNavigationRequest()) underWay.clear();
    underWay.add(request);
  });
  page.on('requestfinished', (request) => underWay.delete(request));
  page.on('requestfailed', (request) => underWay.delete(request));

  /** Lets the page do what it has to. On a busy machine, the browser doesn't always say so. */
  const rest = () =>
    page.evaluate(() => new Promise((rested) => setTimeout(() => requestIdleCallback(rested, { timeout: 50 }), 30)));

  /** Until the app has all that it has asked for. Who asks for the same meanwhile gets the same answer. */
  const awaitAnswers = async () => {
    do await rest();
    while (underWay.size > 0);
  };

  const text = (content: string | RegExp) => page.getByText(content).filter({ visible: true }).first();
  const fill = (label: string, value: string) =>
    page.getByLabel(label, { exact: true }).filter({ visible: true }).fill(value);
  return {
    page,
    press: (name: string | RegExp) => page.getByRole('button', { name }).click(),
    fill,
    /** Several fields, by their labels. */
    fillAll: async (fields: Record<string, string>) => {
      for (const [label, value] of Object.entries(fields)) await fill(label, value);
    },
    sees: (content: string | RegExp) => text(content).waitFor(),
    seesNo: (content: string | RegExp) => text(content).waitFor({ state: 'hidden' }),

    /** An alert slides over the top of the screen, and takes the presses there, until it has left. */
    readsAlert: async (content: string) => {
      await text(content).waitFor();
      await text(content).waitFor({ state: 'hidden' });
    },

    /** The second of two quick presses on something else, in whose place this stands by now. */
    pressHastily: (name: string) => page.getByRole('button', { name }).dispatchEvent('click', { detail: 2 }),

    /** Presses what opens the phone's photos, and picks one there. */
    choosePhoto: async (name: string) => {
      const chooser = page.waitForEvent('filechooser');
      await page.getByRole('button', { name }).click();
      await (await chooser).setFiles('backend/media/badminton.jpg');
    },

    /** Follows a link inside the running app. */
    goTo: (address: string) =>
      page.evaluate((to) => {
        history.pushState(null, '', to);
        dispatchEvent(new PopStateEvent('popstate'));
      }, address),

    /** Presses a notification that has arrived with these data, or one of its buttons. */
    pressNotification: async (data: Record<string, unknown>, button?: string) => {
      // A page that has just been loaded may still have to start the app.
      await page.waitForFunction('globalThis.phone?.pressNotification');
      await page.evaluate(`phone.pressNotification(${[data, button].map((value) => JSON.stringify(value)).join()})`);
    },

    awaitAnswers,

    /** From a place without a field, where a mouse would choose text. A screen that still loads can't be pulled. */
    pullToRefresh: async () => {
      await awaitAnswers();
      const from = await page.evaluate(() => {
        let place = 300;
        while (document.elementFromPoint(195, place)?.matches('input, textarea')) place -= 5;
        return place;
      });
      await page.mouse.move(195, from);
      await page.mouse.down();
      await page.mouse.move(195, from + 200, { steps: 5 });
      await page.mouse.up();
    },

    /** Goes down a long list, which draws only what is near, until the text is in sight. */
    scrollTo: async (content: string) => {
      const texts = page.getByText(content, { exact: true }).filter({ visible: true });
      const isInSight = (all: Element[]) =>
        all.map((one) => one.getBoundingClientRect()).some(({ top, bottom }) => top > 0 && bottom < innerHeight);
      await page.mouse.move(195, 600);
      for (let step = 0; !(await texts.evaluateAll(isInSight)); step += 1) {
        if (step === 500) throw new Error(`"${content}" is nowhere further down.`);
        await page.mouse.wheel(0, 600);
        // The list would still be drawing when its end has come.
        await rest();
      }
    },

    /** Draws a finger down the screen, or up. */
    swipe: async (distance: number) => {
      const screen = await page.context().newCDPSession(page);
      const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) =>
        screen.send('Input.dispatchTouchEvent', { type, touchPoints: y === undefined ? [] : [{ x: 195, y }] });
      await touch('touchStart', 400);
      for (let step = 1; step <= 5; step += 1) await touch('touchMove', 400 + (distance * step) / 5);
      await touch('touchEnd');
    },
  };
};
