import { unknownToError } from '../../core/errors/errors';
import { trackLatestCall } from '../../core/stores/track-latest-call';
import { outletSchema } from '../home.schema';
import type { OutletStore } from './outlet.provider';

export default async function getOutlet(this: OutletStore) {
  const { api, handleErrorWithMessages } = this.context;
  const publishIfLatest = trackLatestCall(this, getOutlet);
  try {
    const { data } = await api('/outlet-service/', {}, outletSchema);
    return publishIfLatest({ outlet: data });
  } catch (error) {
    return handleErrorWithMessages(unknownToError(error).setScope('OutletProvider [getOutlet.method]'), (i18n) => ({
      defaultMessage: i18n._('2+DOt6'), // Не вдалося завантажити товари outlet
    }));
  }
}
