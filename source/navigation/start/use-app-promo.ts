import { useCallback, useState } from 'react';
import { isAborted, unknownToError } from '../../core/errors/errors';
import { logger } from '../../core/errors/logger';
import { useSettingsContext } from '../../core/settings/settings.provider';
import { isPromoWindowOpen } from './promo-window.model';

/** Whether the seasonal promo is on, by settings that each check loads afresh. */
export function useAppPromo() {
  const getSettings = useSettingsContext((store) => store.getSettings);
  const [shouldShowPromo, setShouldShowPromo] = useState(false);

  const checkNeedToDisplayPromo = useCallback(async () => {
    try {
      setShouldShowPromo(isPromoWindowOpen((await getSettings()).settings));
    } catch (error) {
      if (!isAborted(error)) logger.warn(unknownToError(error).setScope('getAdminSettings [use-app-promo]'));
      setShouldShowPromo(false);
    }
  }, [getSettings]);
  const hidePromo = useCallback(() => setShouldShowPromo(false), []);

  return { shouldShowPromo, checkNeedToDisplayPromo, hidePromo };
}
