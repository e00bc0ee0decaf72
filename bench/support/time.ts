import type { Page } from '@playwright/test';
import { report } from './bench';

export * from './stopwatch';

/** Makes the page's processor as slow as that of a cheap phone, even after the page has opened another URL. */
export async function slowCpu(page: Page) {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 });
}

/**
 * Opens a session that measures only the time in which the page's thread really runs, so a busy machine hardly changes
 * the figures.
 */
export async function listenToThread(page: Page) {
  const session = await page.context().newCDPSession(page);
  await session.send('Performance.enable', { timeDomain: 'threadTicks' });
  return session;
}

/** In milliseconds: all the thread's `work`, and the part of it that is `script`. */
export function readThreadTime({ metrics }: { metrics: { name: string; value: number }[] }) {
  const read = (wanted: string) => metrics.find(({ name }) => name === wanted)!.value * 1000;
  return { work: read('TaskDuration'), script: read('ScriptDuration') };
}

export type Frames = { all: number; over16: number; over50: number };

/** Counts the frames that the page draws until the action is over, and those of them that came late. */
export async function countFrames(page: Page, action: () => Promise<unknown>): Promise<Frames> {
  const recording = await page.evaluateHandle(() => {
    const times: number[] = [];
    let request = requestAnimationFrame(function note(time) {
      times.push(time);
      request = requestAnimationFrame(note);
    });
    return { times, stop: () => cancelAnimationFrame(request) };
  });
  await action();
  const times = await recording.evaluate(({ times, stop }) => (stop(), times));
  const gaps = times.slice(1).map((time, i) => time - times[i]!);
  // The page's clock is coarse: a frame on time may read as 16.8 ms.
  const countOver = (limit: number) => gaps.filter((gap) => gap > limit + 1).length;
  return { all: gaps.length, over16: countOver(16.7), over50: countOver(50) };
}

export const reportFrames = (during: string, { all, over16, over50 }: Frames) =>
  report(`frames over 16.7 ms / over 50 ms ${during}`, `${over16} / ${over50} of ${all}`);
