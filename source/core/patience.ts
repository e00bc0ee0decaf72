/** Waits for the task, but no longer than this. The task itself goes on. */
export async function waitAtMost(milliseconds: number, task: Promise<unknown>) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const end = new Promise<void>((resolve) => (timer = setTimeout(resolve, milliseconds)));
  await Promise.race([task, end]).finally(() => clearTimeout(timer));
}
