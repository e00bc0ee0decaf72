import type { UncaughtErrors } from './uncaught-errors.types';

/** In milliseconds. Longer than a record takes on most networks; a broken app is not to be used for longer. */
const LAST_MOMENT = 1000;

export const uncaughtErrors: UncaughtErrors = {
  report(tell) {
    // Shows the red screen of a development build; closes the app of a customer.
    const end = ErrorUtils.getGlobalHandler();
    let isEnding = false;

    ErrorUtils.setGlobalHandler((fault, isFatal) => {
      // A timer may go on failing until the end.
      if (isEnding) return;
      const told = tell(fault);
      if (__DEV__ || !isFatal) return end(fault, isFatal);
      isEnding = true;
      const moment = new Promise((resolve) => setTimeout(resolve, LAST_MOMENT));
      void Promise.race([told, moment]).finally(() => end(fault, isFatal));
    });
  },
};
