import type { UncaughtErrors } from './uncaught-errors.types';

/** The page stays open. */
export const uncaughtErrors: UncaughtErrors = {
  report: (tell) =>
    window.addEventListener('error', ({ error }) => {
      // The browser's own complaints come without one.
      if (error) void tell(error);
    }),
};
