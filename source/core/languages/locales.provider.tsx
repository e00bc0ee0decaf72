import type { I18n } from '@lingui/core';
import { I18nProvider } from '@lingui/react';
import { createContext, useState, type PropsWithChildren } from 'react';
import { useRequiredContext } from '../stores/store';
import { localeCatalogueAlias, type CatalogueLocale, type Language } from './locales.constants';

type LocalesContext = { i18n: I18n; language: Language };

export const localesContext = createContext<LocalesContext | null>(null);
localesContext.displayName = 'localesContext';

/**
 * Rendered after the customer's language has been activated, which happens while the app starts. Choosing another
 * language restarts the app.
 */
export function LocalesProvider({ i18n, children }: PropsWithChildren<{ i18n: I18n }>) {
  const [value] = useState(() => ({ i18n, language: localeCatalogueAlias[i18n.locale as CatalogueLocale] }));
  return (
    <localesContext.Provider value={value}>
      <I18nProvider i18n={i18n}>{children}</I18nProvider>
    </localesContext.Provider>
  );
}

export const useLocalesContext = () => useRequiredContext(localesContext);
