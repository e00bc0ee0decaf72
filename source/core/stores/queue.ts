/** Gives a function that runs each task once all before it have ended, however they ended. */
export function createQueue() {
  let last: Promise<unknown> = Promise.resolve();
  return function inTurn<Result>(task: () => Result | Promise<Result>): Promise<Result> {
    const result = last.then(task);
    last = result.catch(() => undefined);
    return result;
  };
}

/** The same with a line for each key: a task waits only for those before it that share a key with it. */
export function createKeyedQueue<Key>() {
  const last = new Map<Key, Promise<unknown>>();
  return function inTurn<Result>(keys: Key[], task: () => Result | Promise<Result>): Promise<Result> {
    const result = Promise.all(keys.map((key) => last.get(key))).then(task);
    const leave = () => keys.forEach((key) => last.get(key) === end && last.delete(key));
    const end: Promise<void> = result.then(leave, leave);
    for (const key of keys) last.set(key, end);
    return result;
  };
}
