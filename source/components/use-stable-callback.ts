import { useInsertionEffect, useRef, useState } from 'react';

/**
 * One and the same function for as long as the component lives, which calls the `handler` of the latest draw.
 * Unlike an effect event it may be handed down, where it lets a `memo` rest.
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
