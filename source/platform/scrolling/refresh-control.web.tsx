import { useEffect, useReducer, useRef, type CSSProperties, type PropsWithChildren } from 'react';
import { ActivityIndicator } from 'react-native';
import type { RefreshControlProps } from './refresh-control.types';

const SIZE = 40;
/**
 * How far the spinner has to be pulled out to start a refresh. The spinner also stays at this position while the
 * refresh runs.
 */
const REST = 64;
/** The spinner moves by this fraction of the finger's movement. */
const DRAG = 0.5;

const styles = {
  // Takes no part in the layout: the scroll view lies where it would lie without a refresh control.
  wrapper: { display: 'contents' },
  // Cuts the spinner off where the scroll view begins.
  frame: { position: 'absolute', height: 2 * REST, overflow: 'hidden', pointerEvents: 'none', visibility: 'hidden' },
  spinner: {
    display: 'flex',
    justifyContent: 'center',
    width: SIZE,
    height: SIZE,
    margin: `-${SIZE}px auto 0`,
    borderRadius: SIZE,
    boxShadow: '0 1px 4px rgb(0 0 0 / 40%)',
  },
} satisfies Record<string, CSSProperties>;

/** `children` is the scroll view: react-native-web puts it inside its refresh control. */
export function RefreshControl({
  refreshing,
  onRefresh,
  colors,
  progressBackgroundColor,
  children,
}: PropsWithChildren<RefreshControlProps>) {
  const wrapper = useRef<HTMLDivElement>(null);
  const [pulls, countPull] = useReducer((count: number) => count + 1, 0);

  // Also runs after each pull, to hide the spinner again if the parent component doesn't start a refresh.
  useEffect(() => moveSpinner(wrapper.current!, refreshing ? REST : 0, 0.2), [refreshing, pulls]);

  useEffect(() => {
    if (refreshing) return;
    const element = wrapper.current!;
    let start: Touch | undefined;
    let offset = 0;

    const isAtTop = () => element.firstElementChild!.scrollTop <= 0;
    const begin = ({ touches }: TouchEvent) => {
      start = touches.length === 1 && isAtTop() ? touches[0] : undefined;
      offset = 0;
    };
    const move = (event: TouchEvent) => {
      const [touch] = event.touches;
      if (!start || !touch) return;
      const down = touch.clientY - start.clientY;
      const aside = Math.abs(touch.clientX - start.clientX);
      // The first movement decides between a pull, scrolling and a swipe to the side.
      if (offset === 0 && down <= aside) {
        start = undefined;
        return;
      }
      event.preventDefault();
      offset = Math.min(Math.max(down * DRAG, 1), 1.5 * REST);
      moveSpinner(element, offset);
    };
    const end = ({ type }: TouchEvent) => {
      if (offset === 0) return;
      if (type === 'touchend' && offset >= REST) onRefresh?.();
      offset = 0;
      countPull();
    };

    const listening = new AbortController();
    const { signal } = listening;
    // A listener that may prevent scrolling makes each swipe wait for the script, so it is attached only while the
    // scroll view is at the top.
    const watchTop = () => {
      if (isAtTop()) element.addEventListener('touchmove', move, { signal, passive: false });
      else element.removeEventListener('touchmove', move);
    };
    watchTop();
    element.addEventListener('scroll', watchTop, { signal, capture: true });
    element.addEventListener('touchstart', begin, { signal, passive: true });
    element.addEventListener('touchend', end, { signal, passive: true });
    element.addEventListener('touchcancel', end, { signal, passive: true });
    return () => listening.abort();
  }, [refreshing, onRefresh]);

  return (
    <div ref={wrapper} style={styles.wrapper}>
      {children}
      <div style={styles.frame}>
        <div style={{ ...styles.spinner, background: progressBackgroundColor as string }}>
          <ActivityIndicator color={colors?.[0]} />
        </div>
      </div>
    </div>
  );
}

/** Changes the styles directly, without React, because the spinner follows the finger. */
function moveSpinner(wrapper: HTMLElement, offset: number, seconds = 0) {
  const [scroller, frame] = wrapper.children as unknown as [HTMLElement, HTMLElement];
  const spinner = frame.firstElementChild as HTMLElement;
  frame.style.top = `${scroller.offsetTop}px`;
  frame.style.left = `${scroller.offsetLeft}px`;
  frame.style.width = `${scroller.offsetWidth}px`;
  frame.style.visibility = offset > 0 ? 'visible' : 'hidden';
  frame.style.transition = `visibility ${seconds}s`;
  spinner.style.transform = `translateY(${offset}px)`;
  spinner.style.transition = `transform ${seconds}s`;
}
