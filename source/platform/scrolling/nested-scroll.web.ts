import type { NestedScroll } from './nested-scroll.types';

/** A browser keeps layers for all that can scroll, and sorts them anew at each frame. What merely clips has none. */
export const nestedScroll: NestedScroll = {
  // The transform is react-native-web's, and asks for one more layer.
  props: { dataSet: { nestedScroll: '' }, style: { transform: 'none' } } as NestedScroll['props'],
  setParked(isParked) {
    const views = [...document.querySelectorAll<HTMLElement>('[data-nested-scroll]')];
    // One that has been swiped would lose its place.
    const changed = isParked ? views.filter(({ scrollLeft }) => scrollLeft === 0) : views;
    for (const { style } of changed) style.overflow = isParked ? 'clip' : '';
  },
};
