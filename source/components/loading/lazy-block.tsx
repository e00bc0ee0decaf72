import { Suspense, type PropsWithChildren } from 'react';
import { DrawFailureBoundary } from '../../core/errors/draw-failure.boundary';
import { logger } from '../../core/errors/logger';

/** Round what a screen loads on first use. The screen does well without it, so a failure is only logged. */
export const LazyBlock = ({ children }: PropsWithChildren) => (
  <DrawFailureBoundary onFailure={logger.error} onLastFailure={logger.error}>
    <Suspense>{children}</Suspense>
  </DrawFailureBoundary>
);
