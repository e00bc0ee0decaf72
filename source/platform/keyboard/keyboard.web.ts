import type { Keyboard } from './keyboard.types';

export const keyboard: Keyboard = {
  // The page asks the browser to make it smaller instead (`interactive-widget` in index.html).
  useCoveredHeight: () => 0,
  useSwitchedOff() {},
  revealFocusedField() {
    if (document.activeElement?.matches('input, textarea')) document.activeElement.scrollIntoView({ block: 'nearest' });
  },
  keepFocusProps: {
    onMouseDown(event: Event) {
      if ((event.target as Element).closest('[role=button], [role=checkbox]')) event.preventDefault();
    },
  } as Keyboard['keepFocusProps'],
};
