import type { PropsWithChildren } from 'react';
import { useToaster } from '../toaster/toaster.provider';
import { DrawFailureBoundary } from './draw-failure.boundary';
import { logger } from './logger';

/**
 * Wraps each screen, so that a drawing failure resets neither the stores nor the other screens. If the screen fails
 * again soon, the error screen replaces the app.
 */
export function ScreenBoundary({ children }: PropsWithChildren) {
  const bug = useToaster((toaster) => toaster.bug);
  const fatal = useToaster((toaster) => toaster.fatal);

  const giveUp = (error: unknown) => {
    logger.error(error);
    fatal(error);
  };
  return (
    <DrawFailureBoundary onFailure={bug} onLastFailure={giveUp}>
      {children}
    </DrawFailureBoundary>
  );
}
