import { accountOperation } from './account-operation';

/** Has a code sent to the phone. The bot check's token serves for one request. */
export default accountOperation(
  'registrationByPhone',
  async ({ api }, phone: string, botCheckToken?: string) => {
    const headers = botCheckToken ? { 'cf-turnstile-response': botCheckToken } : undefined;
    await api(['/auth/phone/', {}, { auth: 'web_client_2' }], { method: 'POST', body: { phone } }, undefined, headers);
    return true;
  },
  (i18n) => ({
    40001: i18n._('y6ch8e'), // Некоректний номер телефону, перевірте номер телефону та повторіть операцію
    42901: i18n._('TWxgPP'), // Повторне відправлення коду підтвердження можливо кожні 3 хвилини
    42902: i18n._('unD95d'), // Перевищена кількість відправлень на добу…
    42903: i18n._('PCXygu'), // Код, який ми Вам відправили раніше, все ще дійсний…
    40003: i18n._('Wbw4me'), // Користувач видалено, зверніться до підтримки
    42301: i18n._('F9nmrO'), // Аккаунт заблоковано, зверніться до підтримки
    41201: i18n._('/rAf7s'), // Авторизація за номером телефону зараз недоступна…
    41202: i18n._('/rAf7s'),
    41203: i18n._('/rAf7s'),
    defaultMessage: i18n._('EipgI3'), // Не вдалося увійти, спробуйте перезавантажити сторінку
  }),
);
