import { restart } from '../../platform/device/restart';
import { unknownToError } from '../errors/errors';
import { logger } from '../errors/logger';
import { HEARD_LINK_KEY, noteHeardLink, WAITING_LINK_KEY } from './outside-links';

/** Storage keys of data that one run of the app leaves for the next. Keep them when clearing the storage. */
export const RESTART_NOTES = [HEARD_LINK_KEY, WAITING_LINK_KEY];

/** Drops every screen, store and timer, and restarts the app. Never rejects. */
export async function restartApp() {
  try {
    await noteHeardLink();
    await restart();
  } catch (error) {
    logger.error(unknownToError(error).setScope('restartApp [restart-app]'));
  }
}
