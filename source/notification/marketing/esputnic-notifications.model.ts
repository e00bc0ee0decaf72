import { unknownToError } from '../../core/errors/errors';
import { logger } from '../../core/errors/logger';
import { buildPath } from '../../core/requests/endpoint';
import { getAsyncStorageData } from '../../core/storage/storage';
import { buildSettings } from '../../platform/build-settings/build-settings';
import { SET_NOTIFICATIONS_TOKEN } from '../pushes/push-token';

// The marketing service counts what happens to its pushes. Nothing waits for these reports, and the answers to them are
// not read.

const ESPUTNIC_API_BASE_URL = buildSettings.marketingUrl;
const ESPUTNIC_AUTHORIZATION_HEADER = `Basic ${buildSettings.marketingCredential}`;

export async function setEsputnicPushDeliveryStatus(interactionId: string, status: 'OPENED' | 'CLICKED') {
  if (!interactionId || !ESPUTNIC_API_BASE_URL) return;
  try {
    // The id comes from outside, and the request carries a credential. So the id must not lead to a different endpoint.
    const { path } = buildPath(['/v1/interactions/:interactionId/status', { interactionId }]);
    const token = await getAsyncStorageData(SET_NOTIFICATIONS_TOKEN);
    await fetch(ESPUTNIC_API_BASE_URL + path, {
      method: 'PUT',
      headers: { 'content-type': 'application/json', authorization: ESPUTNIC_AUTHORIZATION_HEADER },
      credentials: 'omit',
      body: JSON.stringify({ status, time: new Date().toISOString(), token }),
    });
  } catch (error) {
    const scope = 'setEsputnicPushDeliveryStatus [esputnic-notifications.model]';
    logger.warn(unknownToError(error).setScope(scope, { interactionId, status }));
  }
}

export async function sendEsputnicPushClickEvent(url: string | null) {
  if (!url) return;
  try {
    if (!/^https?:\/\//i.test(url)) throw new Error('The address is not one of the web');
    await fetch(url, { credentials: 'omit' });
  } catch (error) {
    logger.warn(unknownToError(error).setScope('sendEsputnicPushClickEvent [esputnic-notifications.model]', { url }));
  }
}
