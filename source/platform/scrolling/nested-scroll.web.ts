import type { NestedScroll } from './nested-scroll.types';

/**
 * A browser keeps layers for each scrollable element, and sorts all layers again in every frame. An element that only
 * clips its content has no layers, so `setParked` makes the scroll views clip while nobody can swipe them.
 */
export const nestedScroll: NestedScroll = {
  // react-native-web gives each scroll view a transform, which would cost one more layer.
  props: { dataSet: { nestedScroll: '' }, style: { transform: 'none' } } as NestedScroll['props'],
  setParked(isParked) {
    const views = [...document.querySelectorAll<HTMLElement>('[data-nested-scroll]')];
    // Clipping would reset the position of a scroll view that has been swiped.
    const changed = isParked ? views.filter(({ scrollLeft }) => scrollLeft === 0) : views;
    for (const { style } of changed) style.overflow = isParked ? 'clip' : '';
  },
};
