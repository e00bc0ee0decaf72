import { useMemo, useState, type SetStateAction } from 'react';

/** An on/off state and its controls, which stay the same for the component's life. */
export function useBoolean(initial?: unknown) {
  const [value, setValue] = useState(Boolean(initial));
  const controls = useMemo(
    () => ({
      on: () => setValue(true),
      off: () => setValue(false),
      toggle: () => setValue((latest) => !latest),
      set: (next: SetStateAction<boolean>) => setValue(next),
    }),
    [],
  );
  return [value, controls] as const;
}
