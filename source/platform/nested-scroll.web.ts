import type { NestedScroll } from './nested-scroll.types';

// A browser keeps layers for all that can scroll, and sorts them anew at each frame. The rules are in `index.html`.
export const nestedScroll: NestedScroll = {
  props: { dataSet: { nestedScroll: '' } } as NestedScroll['props'],
  setParked: (isParked) => document.body.toggleAttribute('data-parked', isParked),
};
