import { setupI18n, type I18n, type Messages } from '@lingui/core';
import '../../platform/device/plural-rules';
import type { CatalogueLocale } from './locales.constants';

declare module '@lingui/core' {
  interface Register {
    messageIds: keyof typeof import('./messages.uk.json');
  }
}

// The app shows one language until it restarts, so a catalogue is loaded only when its language is activated. `require`
// makes these JSON files part of the program: on the phone, they are then ready four times sooner than JSON that has to
// be parsed.
/* eslint-disable @typescript-eslint/no-require-imports */
const catalogues: Record<CatalogueLocale, () => Messages> = {
  uk: () => require('./messages.uk.json'),
  ru: () => require('./messages.ru.json'),
};
/* eslint-enable */

export const i18n = setupI18n({ missing: '🚨 missing translation 🚨' });

// The library expects each message as a list of parts, but most messages are a single string. Storing them as lists
// would mean creating all these lists at every start. This compiler creates a list only for a message that is shown.
i18n.setMessagesCompiler((text) => [text]);

export function dynamicActivateLanguage(locale: CatalogueLocale, runtime: I18n) {
  runtime.loadAndActivate({ locale, messages: catalogues[locale]() });
}

dynamicActivateLanguage('uk', i18n);
