import { sessionSchema } from '../../core/session/session.schema';
import { accountOperation } from '../account-operation';

type AppleAnswer = {
  email: string;
  name: string;
  surname: string;
  /** Apple's id for the user. */
  user: string;
  code: string;
  identityToken: string;
  id_token: string;
  state: string;
};

export default accountOperation(
  'registrationByApple',
  async ({ api }, body: AppleAnswer) => (await api('/auth/apple/', { method: 'POST', body }, sessionSchema)).data,
  (i18n) => {
    const dataMissing = i18n._('jOhWfv'); // Відсутні всі дані для авторизації через Apple, зверніться до підтримки
    return {
      40001: dataMissing,
      40002: dataMissing,
      40003: dataMissing,
      40013: i18n._('Wbw4me'), // Користувач видалено, зверніться до підтримки
      42301: i18n._('F9nmrO'), // Аккаунт заблоковано, зверніться до підтримки
      defaultMessage: i18n._('EipgI3'), // Не вдалося увійти, спробуйте перезавантажити сторінку
    };
  },
);
