/** Gives a function that runs each task once all before it have ended, however they ended. */
export function createQueue() {
  let last: Promise<unknown> = Promise.resolve();
  return function inTurn<Result>(task: () => Result | Promise<Result>): Promise<Result> {
    const result = last.then(task);
    last = result.catch(() => undefined);
    return result;
  };
}

/**
 * The same with a line for each key: a task waits only for those before it that share a key with it. One without keys
 * concerns them all, so it waits for everything before it, and everything after it waits for this one.
 */
export function createKeyedQueue<Key>() {
  const last = new Map<Key, Promise<unknown>>();
  let lastOfAll: Promise<unknown> | undefined;

  return function inTurn<Result>(keys: Key[] | null, task: () => Result | Promise<Result>): Promise<Result> {
    const before = keys ? keys.map((key) => last.get(key)) : [...last.values()];
    const result = Promise.all([lastOfAll, ...before]).then(task);
    const leave = () => {
      if (lastOfAll === end) lastOfAll = undefined;
      for (const key of keys ?? []) if (last.get(key) === end) last.delete(key);
    };
    const end: Promise<void> = result.then(leave, leave);
    if (!keys) lastOfAll = end;
    for (const key of keys ?? []) last.set(key, end);
    return result;
  };
}
