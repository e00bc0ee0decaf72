import { useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { DOUBLE_TAP, tellViewChange } from '../../platform/taps/second-tap';

type MovableViewProps = ViewProps & {
  /** Each change is a move. */
  place: unknown;
  /** What it shows. A list that hands the view on to another one has not moved it. */
  owner?: unknown;
  /** For so many milliseconds after a move it takes no tap. */
  restTime?: number;
};

/** A view that moves by itself: whoever taps it right then has aimed at what stood there before. */
export function MovableView({ place, owner, restTime = DOUBLE_TAP, style, ...view }: MovableViewProps) {
  const last = useRef({ place, owner });
  const [hasMoved, setHasMoved] = useState(false);

  useLayoutEffect(() => {
    const isMove = owner === last.current.owner && place !== last.current.place;
    last.current = { place, owner };
    setHasMoved(isMove);
    if (!isMove) return;
    tellViewChange();
    return afterDrawing(() => setTimeout(setHasMoved, restTime, false));
  }, [place, owner, restTime]);

  return <View {...view} style={[style, hasMoved && styles.untouchable]} />;
}

/** A busy phone shows the move much later than it was made. Gives the function that calls it off. */
function afterDrawing(startTimer: () => ReturnType<typeof setTimeout>) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let frame = requestAnimationFrame(() => {
    frame = requestAnimationFrame(() => {
      timer = startTimer();
    });
  });
  return () => {
    cancelAnimationFrame(frame);
    clearTimeout(timer);
  };
}

const styles = StyleSheet.create({ untouchable: { pointerEvents: 'none' } });
