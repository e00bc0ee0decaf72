import { setupI18n, type I18n, type Messages } from '@lingui/core';
import ru from './messages.ru.json';
import uk from './messages.uk.json';
import type { CatalogueLocale } from './locales.constants';

declare module '@lingui/core' {
  interface Register {
    messageIds: keyof typeof uk;
  }
}

const catalogues = { uk, ru } as unknown as Record<CatalogueLocale, Messages>;

export const i18n = setupI18n({ missing: '🚨 missing translation 🚨' });

// The library wants each message as a list of parts. Most are one plain text, and a list for each of them
// would have to be made at every start; this way it is made for those that are shown.
i18n.setMessagesCompiler((text) => [text]);

export function dynamicActivateLanguage(locale: CatalogueLocale, runtime: I18n) {
  runtime.loadAndActivate({ locale, messages: catalogues[locale] });
}

dynamicActivateLanguage('uk', i18n);
