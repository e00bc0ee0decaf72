import type { Keyboard } from './keyboard.types';

export const keyboard: Keyboard = {
  // The browser shrinks the page instead, because `interactive-widget` in index.html tells it to.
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
