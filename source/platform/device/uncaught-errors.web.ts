import type { UncaughtErrors } from './uncaught-errors.types';

/** Unlike a phone, a browser doesn't close the app after an uncaught error, so nothing waits for `tell`. */
export const uncaughtErrors: UncaughtErrors = {
  report: (tell) =>
    window.addEventListener('error', ({ error }) => {
      // Events for the browser's own warnings contain no error.
      if (error) void tell(error);
    }),
};
