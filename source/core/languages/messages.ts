import { setupI18n, type I18n, type Messages } from '@lingui/core';
import '../../platform/device/plural-rules';
import type { CatalogueLocale } from './locales.constants';

declare module '@lingui/core' {
  interface Register {
    messageIds: keyof typeof import('./messages.uk.json');
  }
}

// A run shows one language, so the other one's texts are not built. As part of the program they are ready
// four times sooner on the phone than a JSON text that would have to be parsed.
/* eslint-disable @typescript-eslint/no-require-imports */
const catalogues: Record<CatalogueLocale, () => Messages> = {
  uk: () => require('./messages.uk.json'),
  ru: () => require('./messages.ru.json'),
};
/* eslint-enable */

export const i18n = setupI18n({ missing: '🚨 missing translation 🚨' });

// The library wants each message as a list of parts. Most are one plain text, and a list for each of them
// would have to be made at every start; this way it is made for those that are shown.
i18n.setMessagesCompiler((text) => [text]);

export function dynamicActivateLanguage(locale: CatalogueLocale, runtime: I18n) {
  runtime.loadAndActivate({ locale, messages: catalogues[locale]() });
}

dynamicActivateLanguage('uk', i18n);
