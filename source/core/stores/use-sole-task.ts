import { useRef, useState } from 'react';
import { unknownToError } from '../errors/errors';
import { answerInTime, SILENCE } from '../requests/answer-in-time';
import { useToaster } from '../toaster/toaster.provider';

type SoleTaskOptions = {
  /** The task waits for the customer himself, who may take his time. */
  isPatient?: boolean;
};

/**
 * Runs one task at a time and tells the customer why it failed. What is asked for meanwhile is passed over. After a
 * long silence he can go on; an answer that comes later still counts.
 */
export function useSoleTask({ isPatient = false }: SoleTaskOptions = {}) {
  const bug = useToaster((toaster) => toaster.bug);
  const [isBusy, setIsBusy] = useState(false);
  // Two taps may come before the next draw.
  const isRunning = useRef(false);

  async function run(scope: string, task: () => Promise<void>) {
    if (isRunning.current) return;
    isRunning.current = true;
    setIsBusy(true);
    try {
      const end = task();
      await (isPatient ? end : answerInTime(end, SILENCE));
    } catch (error) {
      bug(unknownToError(error).setScope(scope));
    } finally {
      isRunning.current = false;
      setIsBusy(false);
    }
  }
  return { isBusy, run };
}
