import type { I18n } from '@lingui/core';

/** Messages for the error codes that all calls for a customer's favourites have in common. */
export const getFavoritesErrorMessages = (i18n: I18n) => ({
  4001: i18n._('Wbw4me'), // Користувач видалено, зверніться до підтримки
  4002: i18n._('F9nmrO'), // Аккаунт заблоковано, зверніться до підтримки
  404: i18n._('lpT/Eb'), // Користувач не знайдений, зверніться в підтримку
});
