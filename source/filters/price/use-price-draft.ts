import { useEffect, useMemo, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import type { HandleFilterValue } from '../selection/selection.model';
import { getBoundChanges, readTypedBound, type PriceChoice, type Side } from './price-range.model';

type Draft = { side: Side; text: string };

/** What a field shows instead of the selection, while it is typed into or its thumb is held. */
export function usePriceDraft(choice: PriceChoice, handleFilterValue: HandleFilterValue) {
  const [draft, setDraft] = useState<Draft | null>(null);
  // Blur, keyboard, thumb and taps may all end one typing before the next draw; only the first of them commits it.
  const typed = useRef<Draft | null>(null);
  const latestChoice = useRef(choice);
  useEffect(() => void (latestChoice.current = choice));

  const actions = useMemo(() => {
    function takeTyped() {
      if (!typed.current) return [];
      const { side, text } = typed.current;
      typed.current = null;
      setDraft(null);
      return getBoundChanges(latestChoice.current, side, readTypedBound(latestChoice.current, side, text));
    }

    return {
      type(side: Side, text: string) {
        typed.current = { side, text: text.replace(/\D/g, '') };
        setDraft(typed.current);
      },
      takeTyped,
      commitTyped() {
        const changes = takeTyped();
        if (changes.length > 0) handleFilterValue(changes);
      },
      followThumb: (side: Side, value: number) => setDraft({ side, text: String(value) }),
      releaseThumb(side: Side, value?: number) {
        setDraft(null);
        if (value !== undefined) handleFilterValue([{ name: `price_${side}`, value, checked: true }]);
      },
    };
  }, [handleFilterValue]);

  // Android's back key hides the keyboard, but leaves the focus in the field.
  useEffect(() => {
    const listener = Keyboard.addListener('keyboardDidHide', actions.commitTyped);
    return () => listener.remove();
  }, [actions]);

  return { draft, ...actions };
}
