import type { I18n } from '@lingui/core';
import { spreadCodes } from '../../core/errors/error-messages';

/** The messages for errors that occur when orders are loaded. */
export const getOrderErrorMessages = (i18n: I18n) => ({
  ...spreadCodes([
    [i18n._('P1GSSK'), 401, 4031], // Авторизуйтесь, щоб продовжити
    [i18n._('Wbw4me'), 4003], // Користувач видалено, зверніться до підтримки
    [i18n._('F9nmrO'), 4004], // Аккаунт заблоковано, зверніться до підтримки
    [i18n._('RmmUur'), 4042], // У замовленні не знайдені товари, зверніться до підтримки
  ]),
  defaultMessage: i18n._('l8VO6V'), // Не вдалося знайти замовлення, зверніться до підтримки
});
