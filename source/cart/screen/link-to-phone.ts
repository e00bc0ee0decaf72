import { unknownToError } from '../../core/errors/errors';
import { logger } from '../../core/errors/logger';
import { i18n } from '../../core/languages/messages';
import { links } from '../../platform/links/links';

/** Hands a number to the phone's dialler. `warn` tells the customer of a failure, with the number to dial himself. */
export async function linkToPhone(phone: string, warn: (text: string) => void) {
  const address = `tel:${phone.replace(/[^\d+]/g, '')}`;
  try {
    if (await links.canOpen(address)) await links.open(address);
  } catch (error) {
    logger.warn(unknownToError(error).setScope('linkToPhone [link-to-phone]'));
    warn(`${i18n._('2vShDk')}: ${phone}.`); // Не вдалося зателефонувати за номером
  }
}
