import { useStableCallback } from '../components/use-stable-callback';
import { useStateFor } from '../components/use-state-for';

/** A stable `onPress`, and for `PressFlash` the time at which the current product was last tapped. */
export function useCardTap(productId: number, open: () => void) {
  const [tappedAt, setTappedAt] = useStateFor<number | null>(productId, null);
  const onPress = useStableCallback(() => {
    setTappedAt(performance.now());
    open();
  });
  return { tappedAt, onPress };
}
