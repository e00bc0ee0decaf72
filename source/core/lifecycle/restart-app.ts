import { restart } from '../../platform/device/restart';
import { unknownToError } from '../errors/errors';
import { logger } from '../errors/logger';
import { noteOpenedLaunchLink, OPENED_LINK_KEY } from './launch-link';
import { noteWaitingPressedLink, WAITING_LINK_KEY } from './pressed-link';

/** What one run of the app leaves for the next, to be kept when the phone forgets all else. */
export const RESTART_NOTES = [OPENED_LINK_KEY, WAITING_LINK_KEY];

/** Drops every screen, store and timer, and starts the app anew. Never fails. */
export async function restartApp() {
  try {
    await Promise.all([noteOpenedLaunchLink(), noteWaitingPressedLink()]);
    await restart();
  } catch (error) {
    logger.error(unknownToError(error).setScope('restartApp [restart-app]'));
  }
}
