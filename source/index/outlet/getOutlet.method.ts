import { unknownToError } from '../../core/errors/errors';
import { startLoad } from '../../core/stores/start-load';
import { outletSchema } from '../home.schema';
import type { OutletStore } from './outlet.provider';

export default async function getOutlet(this: OutletStore) {
  const { api, handleErrorWithMessages } = this.context;
  const keep = startLoad(this, getOutlet);
  try {
    const { data } = await api('/outlet-service/', {}, outletSchema);
    return keep({ outlet: data });
  } catch (error) {
    return handleErrorWithMessages(unknownToError(error).setScope('OutletProvider [getOutlet.method]'), (i18n) => ({
      defaultMessage: i18n._('2+DOt6'), // Не вдалося завантажити товари outlet
    }));
  }
}
