import { restart } from '../../platform/device/restart';
import { unknownToError } from '../errors/errors';
import { logger } from '../errors/logger';
import { HEARD_LINK_KEY, noteHeardLink, WAITING_LINK_KEY } from './outside-links';

/** What one run of the app leaves for the next, to be kept when the phone forgets all else. */
export const RESTART_NOTES = [HEARD_LINK_KEY, WAITING_LINK_KEY];

/** Drops every screen, store and timer, and starts the app anew. Never fails. */
export async function restartApp() {
  try {
    await noteHeardLink();
    await restart();
  } catch (error) {
    logger.error(unknownToError(error).setScope('restartApp [restart-app]'));
  }
}
