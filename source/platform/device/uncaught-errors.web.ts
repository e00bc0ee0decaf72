import type { UncaughtErrors } from './uncaught-errors.types';

/** The browser page stays open after an uncaught error. */
export const uncaughtErrors: UncaughtErrors = {
  report: (tell) =>
    window.addEventListener('error', ({ error }) => {
      // Events for the browser's own warnings contain no error.
      if (error) void tell(error);
    }),
};
