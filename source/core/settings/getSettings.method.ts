import { unknownToError } from '../errors/errors';
import { trackLatestCall } from '../stores/track-latest-call';
import type { SettingsStore } from './settings.provider';
import { settingsSchema } from './settings.schema';

export default async function getSettings(this: SettingsStore) {
  const { api, handleErrorWithMessages } = this.context;
  const publishIfLatest = trackLatestCall(this, getSettings, true);
  try {
    const { data } = await api(['/configuration/buttons/', {}, { platform: 'mob' }], {}, settingsSchema);
    return publishIfLatest({ settings: data });
  } catch (error) {
    return handleErrorWithMessages(
      unknownToError(error).setScope('SettingsProvider [getSettings.method]', {}),
      (i18n) => ({
        4003: i18n._('wskUSw'), // Некоректна версія додатку
        defaultMessage: i18n._('MmjsQA'), // При завантаженні даних сталася помилка. Спробуйте повторити спробу пізніше
      }),
    );
  }
}
