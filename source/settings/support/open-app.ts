import { unknownToError } from '../../core/errors/errors';
import { logger } from '../../core/errors/logger';
import { links } from '../../platform/links/links';

/** Hands an address to the app that the phone has for it, and fails where it has none. */
export async function openApp(address: string) {
  if (!(await links.canOpen(address))) throw new Error('The phone has no app for this address');
  // From here on the customer sees for himself what happens.
  links.open(address).catch((error: unknown) => logger.warn(unknownToError(error).setScope('openApp [open-app]')));
}
