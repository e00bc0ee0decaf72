import type { Locator, Page } from '@playwright/test';

type Point = { x: number; y: number };
/** How far a finger moves; negative is to the left and upwards. */
type Way = Partial<Point>;
/** An element is touched in the middle of what the window shows of it. */
type Target = Locator | (Point & { page: Page });

const FRAME = 16;

/**
 * Lays a finger on the screen, for a check that looks at something in the middle of a gesture:
 *
 *   const finger = await touch(sheet);
 *   await finger.move({ y: 80 });
 *   await finger.lift();
 *
 * The touches go through the browser's own input, so they scroll, fling and reach gesture handlers. They carry their
 * own times, so a gesture has the same speed on a busy machine.
 */
export async function touch(target: Target) {
  const [page, start] = 'x' in target ? [target.page, target] : [target.page(), await findMiddle(target)];
  const browser = await page.context().newCDPSession(page);
  let at = { x: start.x, y: start.y };
  let time = Date.now();

  const send = (type: 'touchStart' | 'touchMove' | 'touchEnd') =>
    browser.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: type === 'touchEnd' ? [] : [at],
      timestamp: time / 1000,
    });
  const pass = async (milliseconds: number) => {
    time += milliseconds;
    // A touch from the future would be dated back.
    await new Promise((resolve) => setTimeout(resolve, Math.max(time - Date.now(), 0)));
  };

  await send('touchStart');
  return {
    async move({ x = 0, y = 0 }: Way, steps = 12) {
      for (let step = 0; step < steps; step++) {
        at = { x: at.x + x / steps, y: at.y + y / steps };
        await pass(FRAME);
        await send('touchMove');
      }
    },
    /** Comes to a stand first, unless it is a fling. */
    async lift({ isFling = false } = {}) {
      if (!isFling) {
        time = Math.max(time, Date.now());
        await pass(150);
        await send('touchMove');
      }
      await send('touchEnd');
      await browser.detach();
    },
  };
}

/** Moves a finger slowly, stops and lets go: nothing moves on by its own speed. */
export async function drag(target: Target, way: Way) {
  const finger = await touch(target);
  await finger.move(way);
  await finger.lift();
}

/** Moves a finger fast and lets go at full speed. */
export async function fling(target: Target, way: Way) {
  const finger = await touch(target);
  await finger.move(way, 5);
  await finger.lift({ isFling: true });
}

/** Pulls a list that stands at its top far enough for a refresh. */
export const pull = (target: Target) => drag(target, { y: 200 });

async function findMiddle(element: Locator): Promise<Point> {
  await element.waitFor();
  return element.evaluate((node) => {
    const { left, right, top, bottom } = node.getBoundingClientRect();
    return {
      x: (Math.max(left, 0) + Math.min(right, innerWidth)) / 2,
      y: (Math.max(top, 0) + Math.min(bottom, innerHeight)) / 2,
    };
  });
}
