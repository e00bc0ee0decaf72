import { Suspense, type PropsWithChildren } from 'react';
import { DrawFailureBoundary } from '../../core/errors/draw-failure.boundary';
import { logger } from '../../core/errors/logger';

/**
 * Wraps a part of a screen that is loaded at its first use. The screen works without this part, so a failure is only
 * logged.
 */
export const LazyBlock = ({ children }: PropsWithChildren) => (
  <DrawFailureBoundary onFailure={logger.error} onLastFailure={logger.error}>
    <Suspense>{children}</Suspense>
  </DrawFailureBoundary>
);
