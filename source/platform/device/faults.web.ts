import type { Faults } from './faults.types';

/** The page stays open. */
export const faults: Faults = {
  report: (tell) =>
    window.addEventListener('error', ({ error }) => {
      // The browser's own complaints come without one.
      if (error) void tell(error);
    }),
};
