/** Creates an emitter. It passes each value on to the listeners that are subscribed at that moment. */
export function createEmitter<Value>() {
  const listeners = new Set<(value: Value) => void>();
  return {
    isHeard: () => listeners.size > 0,
    send(value: Value) {
      for (const listener of [...listeners]) listener(value);
    },
    /** Returns the function that unsubscribes the listener. */
    subscribe(listener: (value: Value) => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}

/** An emitter that loses nothing: values sent while nobody listens go to the next listener. */
export function createBufferedEmitter<Value>() {
  const emitter = createEmitter<Value>();
  const held: Value[] = [];
  return {
    send: (value: Value) => (emitter.isHeard() ? emitter.send(value) : void held.push(value)),
    subscribe(listener: (value: Value) => void) {
      const unsubscribe = emitter.subscribe(listener);
      for (const value of held.splice(0)) listener(value);
      return unsubscribe;
    },
  };
}
