import { accountOperation } from '../account-operation';
import { getNewsletterMessages } from './newsletter-messages';

export default accountOperation(
  'promoInformerSubscribe',
  async ({ api }, email: string, formType: string) => {
    await api('/news/subscribe/', { method: 'POST', body: { email, formType } });
    return true;
  },
  (i18n) => ({
    ...getNewsletterMessages(i18n),
    4003: i18n._('ogjigJ'), // Ви ввели некоректний тип e-mail
  }),
);
