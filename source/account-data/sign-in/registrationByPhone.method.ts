import { HOT_PHONE } from '../../core/user/user.constants';
import { accountOperation } from '../account-operation';

/** Makes the server send a code to the phone number. The bot check's token is valid for only one request. */
export default accountOperation(
  'registrationByPhone',
  async ({ api }, phone: string, botCheckToken?: string) => {
    const headers = botCheckToken ? { 'cf-turnstile-response': botCheckToken } : undefined;
    await api(['/auth/phone/', {}, { auth: 'web_client_2' }], { method: 'POST', body: { phone } }, undefined, headers);
    return true;
  },
  (i18n) => {
    const notByPhone = i18n._('/rAf7s'); // Авторизація за номером телефону зараз недоступна…
    return {
      40001: i18n._('y6ch8e'), // Некоректний номер телефону, перевірте номер телефону та повторіть операцію
      40003: i18n._('Wbw4me'), // Користувач видалено, зверніться до підтримки
      41201: notByPhone,
      41202: notByPhone,
      41203: notByPhone,
      42301: i18n._('F9nmrO'), // Аккаунт заблоковано, зверніться до підтримки
      42901: i18n._('TWxgPP'), // Повторне відправлення коду підтвердження можливо кожні 3 хвилини
      42902: i18n._('unD95d', { phone: HOT_PHONE }), // Перевищена кількість відправлень на добу…
      42903: i18n._('PCXygu'), // Код, який ми Вам відправили раніше, все ще дійсний…
      defaultMessage: i18n._('EipgI3'), // Не вдалося увійти, спробуйте перезавантажити сторінку
    };
  },
);
