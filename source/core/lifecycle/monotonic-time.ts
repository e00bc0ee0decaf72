import { appState } from '../../platform/device/app-state';

/** Milliseconds that `performance.now()` has missed: it may stop while the phone sleeps. */
let slept = 0;
let leftAt: { clock: number; engine: number } | null = null;

appState.subscribe((state) => {
  if (state !== 'active') {
    leftAt ??= { clock: Date.now(), engine: performance.now() };
  } else if (leftAt) {
    const [byClock, byEngine] = [Date.now() - leftAt.clock, performance.now() - leftAt.engine];
    slept += Math.max(0, byClock - byEngine);
    leftAt = null;
  }
});

/** Milliseconds that advance steadily while the app is in the foreground, even if the phone's clock is changed. */
export const getMonotonicTime = () => performance.now() + slept;
