import { createStore } from 'zustand';

type ScanLoopNeeds<Product> = {
  /** Whether the customer has the scanner before him at this moment. */
  isInFront: () => boolean;
  lookUp: (code: string) => Promise<Product>;
  onFound: (product: Product) => void;
  onFailed: (error: unknown) => void;
  /** A code is in sight, but says nothing. */
  onUnreadable: () => void;
};

type ScanState = {
  /** "found": the product is about to cover the scanner, which stays shut until it is in front again. */
  phase: 'reading' | 'asking' | 'found';
  isTorchOn: boolean;
};

/** How long a code that brought nothing is passed over. */
const HOLD_TIME = 3000;

/**
 * What the scanner does with the codes that its camera reports. Several may come before the next draw, so everything
 * that decides about a code is known here at once.
 */
export function createScanLoop<Product>(needs: ScanLoopNeeds<Product>) {
  const store = createStore<ScanState>(() => ({ phase: 'reading', isTorchOn: false }));
  let heldCode: string | null = null;
  let holdTimer: ReturnType<typeof setTimeout> | undefined;

  function hold(code: string | null) {
    if (code === heldCode) return;
    heldCode = code;
    clearTimeout(holdTimer);
    if (code !== null) holdTimer = setTimeout(hold, HOLD_TIME, null);
    store.setState({ isTorchOn: false });
  }

  return {
    store,

    async read(code: string) {
      // The held code first: the camera would stop for any change of the phase, and have to start anew.
      if (code === heldCode || store.getState().phase !== 'reading' || !needs.isInFront()) return;
      if (code === '') {
        hold(code);
        return needs.onUnreadable();
      }

      store.setState({ phase: 'asking' });
      const answer = await needs.lookUp(code).then(
        (product) => ({ product }),
        (error: unknown) => ({ error }),
      );
      if (!needs.isInFront()) return store.setState({ phase: 'reading' });

      if ('error' in answer) {
        hold(code);
        store.setState({ phase: 'reading' });
        needs.onFailed(answer.error);
      } else {
        hold(null);
        store.setState({ phase: 'found' });
        needs.onFound(answer.product);
      }
    },

    /** The scanner is in front again. */
    reopen() {
      if (store.getState().phase === 'found') store.setState({ phase: 'reading' });
    },

    toggleTorch: () => store.setState(({ isTorchOn }) => ({ isTorchOn: !isTorchOn })),

    /** The scanner has been left for good. */
    stop: () => hold(null),
  };
}
