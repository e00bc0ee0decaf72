import { unknownToError } from '../../core/errors/errors';
import { logger } from '../../core/errors/logger';
import { device } from '../../platform/device/device';
import { share } from '../../platform/dialogs/share';
import type { ScreenNavigation } from '../../routing/route-actions';

/**
 * Offers the URL of an e-receipt in the phone's share sheet. On an iPhone, the receipt opens in the app instead if
 * `navigation` is given.
 */
export async function openEcheck(echeck: string, navigation?: ScreenNavigation) {
  if (device.os === 'ios' && navigation) return navigation.navigate('echeckViewScreen', { echeck });
  try {
    await share({ message: echeck, title: 'Zelvora' });
  } catch (error) {
    // The URL is not logged, because anyone who knows it can see the purchase.
    logger.warn(unknownToError(error).setScope('openEcheck [open-echeck]'));
  }
}
