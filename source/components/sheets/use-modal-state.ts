import { useMemo } from 'react';
import { useBoolean } from '../use-boolean';

/** Whether a sheet is open, and operations that stay the same for the screen's life. */
export function useModalState(initial = false) {
  const [isOpen, { on, off, toggle, set }] = useBoolean(initial);
  return [isOpen, useMemo(() => ({ open: on, close: off, toggle, setState: set }), [on, off, toggle, set])] as const;
}
