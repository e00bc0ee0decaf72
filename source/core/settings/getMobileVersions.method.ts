import { unknownToError } from '../errors/errors';
import { trackLatestCall } from '../stores/track-latest-call';
import type { SettingsStore } from './settings.provider';
import { mobileVersionsSchema } from './settings.schema';

export default async function getMobileVersions(this: SettingsStore) {
  const { api, handleErrorWithMessages } = this.context;
  const publishIfLatest = trackLatestCall(this, getMobileVersions);
  try {
    const { data } = await api('/configuration/version/', {}, mobileVersionsSchema);
    return publishIfLatest({ mobileVersions: data });
  } catch (error) {
    return handleErrorWithMessages(
      unknownToError(error).setScope('SettingsProvider [getMobileVersions.method]', {}),
      // Не вдалося отримати версію додатку. Спробуйте перезавантажити додаток.
      (i18n) => ({ defaultMessage: i18n._('9jcPq6') }),
    );
  }
}
