import { unknownToError } from '../../../core/errors/errors';
import { logger } from '../../../core/errors/logger';

/**
 * Creates the `report` function for a `useLoad` whose failure the customer sees and can retry. The function logs a
 * warning instead of an error.
 */
export const logWarning = (scope: string) => (error: unknown) => logger.warn(unknownToError(error).addScope(scope));
