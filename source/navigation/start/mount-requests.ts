import { ENVIRONMENT_KEY, isEnvironment, setEnvironment } from '../../core/config';
import { FatalError, unknownToError } from '../../core/errors/errors';
import { logger } from '../../core/errors/logger';
import {
  defaultLanguage,
  isLanguage,
  LANGUAGE_KEY,
  languagesCatalogueAlias,
  type Language,
} from '../../core/languages/locales.constants';
import { dynamicActivateLanguage, i18n } from '../../core/languages/messages';
import { answerInTime } from '../../core/requests/answer-in-time';
import { outliveLoss } from '../../core/requests/outlive-loss';
import { apiRequest } from '../../core/requests/request';
import { sessionRequest } from '../../core/session/session-request';
import type { Session } from '../../core/session/session.schema';
import { getAsyncStorageData, PHPSESSID } from '../../core/storage/storage';

/** An answer that comes after the app has opened for a guest must not reach into what he does. */
async function confirmSession(token: string, language: Language) {
  const controller = new AbortController();
  try {
    const ask = () => sessionRequest(token, language, apiRequest, controller.signal);
    const [{ data }] = await answerInTime(outliveLoss(ask));
    return data;
  } finally {
    controller.abort();
  }
}

/**
 * Restores what the phone keeps from the last run: the environment, then the language, then the session. Nothing may
 * ask the server or show a text before. Whatever fails, the app starts, if need be for a guest.
 */
export async function mountRequests(): Promise<Session | null> {
  try {
    const environment = (await getAsyncStorageData(ENVIRONMENT_KEY)) ?? 'production';
    // The token may belong to the environment that is meant here, so it stays unused.
    if (!isEnvironment(environment)) throw new FatalError('The phone names an environment that does not exist');
    setEnvironment(environment);

    const token = await getAsyncStorageData(PHPSESSID);
    const kept = await getAsyncStorageData(LANGUAGE_KEY);
    const language = isLanguage(kept) ? kept : defaultLanguage;
    const locale = languagesCatalogueAlias[language];
    if (locale !== i18n.locale) dynamicActivateLanguage(locale, i18n);

    if (typeof token !== 'string' || !token) return null;
    return await confirmSession(token, language);
  } catch (error) {
    logger.error(unknownToError(error).setScope('mountRequests [app]'));
    return null;
  }
}
