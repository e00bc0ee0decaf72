import { uncaughtErrors } from '../../platform/device/uncaught-errors';
import { unknownToError } from './errors';
import { logger } from './logger';

uncaughtErrors.report((fault) => {
  const error = unknownToError(fault).addScope('uncaught [report-faults]');
  // No operation has added its scope to the error, so only the stack shows where it happened.
  error.payload.stack = error.stack;
  return logger.fatal(error);
});
