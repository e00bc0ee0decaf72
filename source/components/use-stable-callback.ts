import { useInsertionEffect, useRef, useState } from 'react';

/**
 * Returns a function that stays the same while the component is mounted, and calls the `handler` of the latest render.
 * Unlike an effect event, the function may be passed to child components, and never makes a `memo` child render again.
 */
export function useStableCallback<Given extends unknown[], Result>(handler: (...given: Given) => Result) {
  const latest = useRef(handler);
  useInsertionEffect(() => {
    latest.current = handler;
  });
  return useState(
    () =>
      (...given: Given) =>
        latest.current(...given),
  )[0];
}
