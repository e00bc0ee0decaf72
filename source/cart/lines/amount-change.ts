import { createStore } from 'zustand';

type Change = {
  /** What the customer has tapped, until the cart has it. */
  wanted: number | null;
  /** More taps may follow, so nothing has been written yet. */
  isTapping: boolean;
};

const NO_CHANGE: Change = { wanted: null, isTapping: false };
export const TAP_PAUSE = 500;

/** Makes one write of a burst of taps. */
export function createAmountChange(write: (amount: number) => Promise<void>) {
  const store = createStore<Change>(() => NO_CHANGE);
  let pause: ReturnType<typeof setTimeout> | undefined;

  /** Writes at once what has been tapped. */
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
    /** By one more or one less than what he has tapped before, or else than `amount`. Fewer than one is no amount. */
    tap(step: 1 | -1, amount: number) {
      clearTimeout(pause);
      store.setState({ wanted: Math.max(1, (store.getState().wanted ?? amount) + step), isTapping: true }, true);
      pause = setTimeout(finish, TAP_PAUSE);
    },
  };
}
