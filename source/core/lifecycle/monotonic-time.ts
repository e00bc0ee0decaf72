import { appState } from '../../platform/device/app-state';

/** What the engine's own measure has missed: it may stand still while the phone sleeps. */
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

/** Milliseconds that go on evenly while the customer has the app before him, whatever the phone's clock is set to. */
export const getMonotonicTime = () => performance.now() + slept;
