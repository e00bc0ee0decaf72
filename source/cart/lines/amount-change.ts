import { createStore } from 'zustand';

type Change = {
  /** The amount that the customer has tapped; null once it has been written to the cart. */
  wanted: number | null;
  /** More taps may follow, so `wanted` has not been written yet. */
  isTapping: boolean;
};

const NO_CHANGE: Change = { wanted: null, isTapping: false };
export const TAP_PAUSE = 500;

/** Combines a burst of taps into one write. */
export function createAmountChange(write: (amount: number) => Promise<void>) {
  const store = createStore<Change>(() => NO_CHANGE);
  let pause: ReturnType<typeof setTimeout> | undefined;

  /** Writes the tapped amount immediately, without waiting for more taps. */
  async function finish() {
    const { wanted, isTapping } = store.getState();
    if (wanted === null || !isTapping) return;
    clearTimeout(pause);
    const written = { wanted, isTapping: false };
    store.setState(written, true);
    await write(wanted);
    // The customer may have gone on tapping meanwhile.
    if (store.getState() === written) store.setState(NO_CHANGE, true);
  }

  return {
    store,
    finish,
    /** Adds `step` to `wanted`, or to `amount` if `wanted` is null. The result is at least 1. */
    tap(step: 1 | -1, amount: number) {
      clearTimeout(pause);
      store.setState({ wanted: Math.max(1, (store.getState().wanted ?? amount) + step), isTapping: true }, true);
      pause = setTimeout(finish, TAP_PAUSE);
    },
  };
}
