/** Returns a function that runs each task once all earlier tasks have ended, whether they succeeded or failed. */
export function createQueue() {
  let last: Promise<unknown> = Promise.resolve();
  return function inTurn<Result>(task: () => Result | Promise<Result>): Promise<Result> {
    const result = last.then(task);
    last = result.catch(() => undefined);
    return result;
  };
}

/**
 * Like `createQueue`, but with a queue for each key: a task waits only for earlier tasks that share a key with it. A
 * task with `null` instead of keys concerns all keys: it waits for all earlier tasks, and all later tasks wait for it.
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
