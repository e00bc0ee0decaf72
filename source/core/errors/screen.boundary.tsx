import type { PropsWithChildren } from 'react';
import { useToaster } from '../toaster/toaster.provider';
import { DrawFailureBoundary } from './draw-failure.boundary';
import { logger } from './logger';

/** Stands round each screen, so that one which can't be drawn leaves the stores and the other screens alone. */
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
