import { restart } from '../../platform/device/restart';
import { unknownToError } from '../errors/errors';
import { logger } from '../errors/logger';
import { noteOpenedLaunchLink } from './launch-link';
import { noteWaitingPressedLink } from './pressed-link';

/** Drops every screen, store and timer, and starts the app anew. Never fails. */
export async function restartApp() {
  try {
    await Promise.all([noteOpenedLaunchLink(), noteWaitingPressedLink()]);
    await restart();
  } catch (error) {
    logger.error(unknownToError(error).setScope('restartApp [restart-app]'));
  }
}
