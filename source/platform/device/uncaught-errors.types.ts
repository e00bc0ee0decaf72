export type UncaughtErrors = {
  /**
   * Tells of each fault that nothing in the app has caught, in a press handler or a timer, say. The phone closes the
   * app after it, but gives the telling a moment to end.
   */
  report(tell: (fault: unknown) => Promise<void>): void;
};
