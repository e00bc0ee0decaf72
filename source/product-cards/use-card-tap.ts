import { useLastingHandler } from '../components/use-lasting-handler';
import { useOwnState } from '../components/use-own-state';

/** A lasting `onPress`, and for the `PressFlash` when the product shown was last tapped. */
export function useCardTap(productId: number, open: () => void) {
  const [tappedAt, setTappedAt] = useOwnState<number | null>(productId, null);
  const onPress = useLastingHandler(() => {
    setTappedAt(performance.now());
    open();
  });
  return { tappedAt, onPress };
}
