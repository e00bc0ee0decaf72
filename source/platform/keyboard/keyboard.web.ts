import type { Keyboard } from './keyboard.types';

export const keyboard: Keyboard = {
  // The page asks the browser to make it smaller instead (`interactive-widget` in index.html).
  useCoveredHeight: () => 0,
  revealFocusedField() {
    if (document.activeElement?.matches('input, textarea')) document.activeElement.scrollIntoView({ block: 'nearest' });
  },
  keepFocusProps: { onMouseDown: (event: Event) => event.preventDefault() } as Keyboard['keepFocusProps'],
};
