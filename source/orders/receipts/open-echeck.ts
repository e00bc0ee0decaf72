import { unknownToError } from '../../core/errors/errors';
import { logger } from '../../core/errors/logger';
import { device } from '../../platform/device/device';
import { share } from '../../platform/dialogs/share';
import type { ScreenNavigation } from '../../routing/route-actions';

/** Offers the address of an e-receipt in the phone's share sheet. An iPhone shows it in the app, if it may navigate. */
export async function openEcheck(echeck: string, navigation?: ScreenNavigation) {
  if (device.os === 'ios' && navigation) return navigation.navigate('echeckViewScreen', { echeck });
  try {
    await share({ message: echeck, title: 'Zelvora' });
  } catch (error) {
    // Who knows the address sees the purchase, so the log does not learn it.
    logger.warn(unknownToError(error).setScope('openEcheck [open-echeck]'));
  }
}
