import type { I18n } from '@lingui/core';
import type { ErrorMessages } from '../../core/errors/error-messages';

const forCodes = (codes: number[], message: string) => Object.fromEntries(codes.map((code) => [code, message]));

/** What the customer reads when the catalogue query is refused. */
export const getFilterMessages = (i18n: I18n): ErrorMessages => ({
  ...forCodes([40001, 40002], i18n._('zsnrLs')), // Значення параметра фільтра секцій некоректне
  ...forCodes([40003, 40004], i18n._('hA6PKW')), // Значення параметра фільтра підлоги некоректне
  ...forCodes([40005, 40006], i18n._('gRd5wP')), // Значення параметра фільтра брендів некоректне
  ...forCodes([40007, 40008], i18n._('nEL1l1')), // Значення параметра фільтра акцій некоректне
  ...forCodes([40009, 40010], i18n._('whfDVu')), // Значення параметра фільтра колекцій некоректне
  ...forCodes([40011, 40012], i18n._('0141H4')), // Значення параметра сезонного фільтра некоректне
  ...forCodes([40013, 40014], i18n._('nIMClb')), // Значення параметра фільтра особливостей некоректне
  ...forCodes([40015, 40016], i18n._('47nqE3')), // Значення параметра фільтра розмірів некоректне
  ...forCodes([40017, 40018], i18n._('jgeTlI')), // Значення параметра фільтру кольорів неправильне
  40019: i18n._('ADjfAO'), // Значення параметра сортування некоректне
  ...forCodes([40020, 40021], i18n._('T0HAcd')), // Значення параметра фільтра ціни некоректне
  defaultMessage: i18n._('qCj72h'), // Не вдалося виконати запит на фільтрацію, зверніться до підтримки
});
