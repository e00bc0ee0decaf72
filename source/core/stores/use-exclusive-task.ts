import { useRef, useState } from 'react';
import { unknownToError } from '../errors/errors';
import { createLostConnection } from '../errors/lost-connection';
import { FORM_TIMEOUT, waitAtMost } from '../timeouts';
import { useToaster } from '../toaster/toaster.provider';

type ExclusiveTaskOptions = {
  /** The task only asks, which ends by itself, or waits for the customer, who may take his time. */
  noTimeout?: boolean;
  /** Tells the customer in the toaster's place. */
  bug?: (error: unknown) => void;
};

/**
 * Runs one task at a time and tells the customer why it failed. What is asked for meanwhile is passed over. After a
 * long silence he can go on; an answer that comes later still counts.
 */
export function useExclusiveTask({ noTimeout = false, bug }: ExclusiveTaskOptions = {}) {
  const tellFailure = useToaster((toaster) => bug ?? toaster.bug);
  const [isBusy, setIsBusy] = useState(false);
  // Two taps may come before the next draw.
  const isRunning = useRef(false);

  /** The task may ask whether it has been given up: the customer knows by then that it did not work. */
  async function run(scope: string, task: (isGivenUp: () => boolean) => Promise<void>) {
    if (isRunning.current) return;
    isRunning.current = true;
    setIsBusy(true);
    let isGivenUp = false;
    try {
      const end = task(() => isGivenUp);
      if (noTimeout) await end;
      else isGivenUp = !(await waitAtMost(FORM_TIMEOUT, end));
      if (isGivenUp) throw createLostConnection();
    } catch (error) {
      tellFailure(unknownToError(error).setScope(scope));
    } finally {
      isRunning.current = false;
      setIsBusy(false);
    }
  }
  return { isBusy, run };
}
