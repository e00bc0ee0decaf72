import type { Page } from '@playwright/test';

/**
 * Lets the shop answer the next such request at once, but keeps the answer from the app until `deliver` is called.
 * Unlike a rule with a delay, this holds however slow the machine is.
 */
export async function holdAnswer(page: Page, method: string, address: RegExp) {
  const made = Promise.withResolvers<void>();
  const released = Promise.withResolvers<void>();
  const delivered = Promise.withResolvers<unknown>();
  const givenUp = Promise.withResolvers<void>();
  let isTaken = false;

  await page.route(address, async (route) => {
    if (isTaken || route.request().method() !== method) return route.fallback();
    isTaken = true;
    page.on('requestfailed', (request) => request === route.request() && givenUp.resolve());
    const response = await route.fetch();
    made.resolve();
    await released.promise;
    const arrival = page.waitForEvent('requestfinished', (request) => request === route.request());
    await route.fulfill({ response });
    delivered.resolve(arrival);
  });

  return {
    isMade: made.promise,
    /** The app has ended the call, and no answer can reach it any more. */
    isGivenUp: givenUp.promise,
    /** Ends when the app has had the answer and has drawn what follows from it. */
    async deliver() {
      released.resolve();
      await delivered.promise;
      await page.evaluate(() => new Promise((done) => requestAnimationFrame(() => requestAnimationFrame(done))));
    },
  };
}

/**
 * Keeps every such answer from the app until `deliver` is called, for what several screens ask for. `isMade` ends with
 * the first.
 */
export async function holdAnswers(page: Page, address: RegExp) {
  const made = Promise.withResolvers<void>();
  const released = Promise.withResolvers<void>();
  await page.route(address, async (route) => {
    const response = await route.fetch();
    made.resolve();
    await released.promise;
    await route.fulfill({ response });
  });
  return { isMade: made.promise, deliver: released.resolve };
}

/** The shop does what the next such request asks for, but its answer gets lost on the way. */
export async function loseAnswer(page: Page, method: string, address: RegExp) {
  let isLost = false;
  await page.route(address, async (route) => {
    if (isLost || route.request().method() !== method) return route.fallback();
    isLost = true;
    await route.fetch();
    await route.abort();
  });
}

/**
 * Lets so much time go by without an answer. The app takes the jump for a while in which it was out of sight, and leaves
 * what it waits for some seconds more.
 */
export async function letTimeoutPass(page: Page, milliseconds: number) {
  await page.clock.fastForward(milliseconds);
  await page.clock.runFor(5000);
}
