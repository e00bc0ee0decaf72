import { sessionSchema } from '../../core/session/session.schema';
import { DEFAULT_GENDER } from '../../core/user/user.constants';
import { accountOperation } from '../account-operation';

export default accountOperation(
  'activatePhoneCode',
  async ({ api }, phone: string, phoneCode: string) => {
    const body = { phone, phoneCode, gender: DEFAULT_GENDER };
    return (await api('/auth/activatePhone/', { method: 'POST', body }, sessionSchema)).data;
  },
  (i18n) => {
    const wrongCode = i18n._('aVPDbH'); // Введіть правильний код із СМС
    return {
      40001: wrongCode,
      40401: i18n._('lpT/Eb'), // Користувач не знайдений, зверніться в підтримку
      40402: wrongCode,
      42901: i18n._('jq/UIH'), // Код із SMS можна ввести не більше 3 разів…
      defaultMessage: i18n._('EipgI3'), // Не вдалося увійти, спробуйте перезавантажити сторінку
    };
  },
);
