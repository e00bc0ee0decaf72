import { createContext, type RefObject } from 'react';
import type { ScrollViewInstance, ViewInstance } from 'react-native';
import { useStableCallback } from '../../components/use-stable-callback';

type RevealSection = (heading: ViewInstance, chosenRow: ViewInstance | null) => void;

const measure = (view: ViewInstance | ScrollViewInstance) =>
  new Promise<{ top: number; bottom: number }>((resolve) =>
    view.measureInWindow((_left, top, _width, height) => resolve({ top, bottom: top + height })),
  );

/** Scrolls to a section that the customer has opened. */
export const revealSectionContext = createContext<RevealSection>(() => {});

/**
 * Returns the function that scrolls the section's heading to the top, or further if the chosen row would otherwise be
 * below the visible part. `start` is a view at the beginning of the content.
 */
export const useRevealSection = (
  scroller: RefObject<ScrollViewInstance | null>,
  start: RefObject<ViewInstance | null>,
): RevealSection =>
  useStableCallback(async (heading, chosenRow) => {
    // The last frame of the unfolding section has not been drawn yet.
    await new Promise(requestAnimationFrame);
    await new Promise(requestAnimationFrame);
    if (!scroller.current || !start.current) return;
    const [view, content, section, row] = await Promise.all([
      measure(scroller.current),
      measure(start.current),
      measure(heading),
      measure(chosenRow ?? heading),
    ]);
    const y = Math.max(section.top, row.bottom - (view.bottom - view.top)) - content.top;
    scroller.current?.scrollTo({ y, animated: true });
  });
