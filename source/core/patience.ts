/** Waits for the task, but no longer than this, and tells whether it has ended. It goes on in any case. */
export async function waitAtMost(milliseconds: number, task: Promise<unknown>): Promise<boolean> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const limit = new Promise<false>((resolve) => (timer = setTimeout(resolve, milliseconds, false)));
  return Promise.race([task.then(() => true), limit]).finally(() => clearTimeout(timer));
}
