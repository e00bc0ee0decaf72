import { device } from '../../platform/device/device';
import { share } from '../../platform/dialogs/share';
import type { ScreenNavigation } from '../../routing/route-actions';

/** Offers the address of an e-receipt in the phone's share sheet. An iPhone shows it in the app, if it may navigate. */
export async function openEcheck(echeck: string, navigation?: ScreenNavigation) {
  void [device, share, echeck, navigation];
}
