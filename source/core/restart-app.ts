import { restart } from '../platform/restart';
import { unknownToError } from './errors';
import { noteOpenedLaunchLink } from './launch-link';
import { logger } from './logger';

/** Drops every screen, store and timer, and starts the app anew. Never fails. */
export async function restartApp() {
  try {
    await noteOpenedLaunchLink();
    await restart();
  } catch (error) {
    logger.error(unknownToError(error).setScope('restartApp [restart-app]'));
  }
}
