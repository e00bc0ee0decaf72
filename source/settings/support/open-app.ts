import { unknownToError } from '../../core/errors/errors';
import { logger } from '../../core/errors/logger';
import { links } from '../../platform/links/links';

/** Opens a URL, such as "tel:…" or "mailto:…", in the phone's app for it. Rejects if the phone has no such app. */
export async function openApp(address: string) {
  if (!(await links.canOpen(address))) throw new Error('The phone has no app for this address');
  // Errors are only logged from here on, because the customer can see whether the other app opens.
  links.open(address).catch((error: unknown) => logger.warn(unknownToError(error).setScope('openApp [open-app]')));
}
