/** Passes values on to whoever listens at that moment. */
export function createSignal<Value>() {
  const listeners = new Set<(value: Value) => void>();
  return {
    send(value: Value) {
      for (const listener of [...listeners]) listener(value);
    },
    /** Gives the function that ends it. */
    subscribe(listener: (value: Value) => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}
