import { useRef, useState } from 'react';
import { unknownToError } from '../core/errors/errors';
import { useToaster } from '../core/toaster/toaster.provider';

/** Runs one task at a time and tells the customer why it failed. What is asked for meanwhile is passed over. */
export function useSoleTask() {
  const bug = useToaster((toaster) => toaster.bug);
  const [isBusy, setIsBusy] = useState(false);
  // Two taps may come before the next draw.
  const isRunning = useRef(false);

  async function run(scope: string, task: () => Promise<void>) {
    if (isRunning.current) return;
    isRunning.current = true;
    setIsBusy(true);
    try {
      await task();
    } catch (error) {
      bug(unknownToError(error).setScope(scope));
    } finally {
      isRunning.current = false;
      setIsBusy(false);
    }
  }
  return { isBusy, run };
}
