import { accountOperation } from '../account-operation';
import { getNewsletterErrorMessages } from './newsletter-error-messages';

export default accountOperation(
  'promoInformerSubscribe',
  async ({ api }, email: string, formType: string) => {
    await api('/news/subscribe/', { method: 'POST', body: { email, formType } });
    return true;
  },
  (i18n) => ({
    ...getNewsletterErrorMessages(i18n),
    4003: i18n._('ogjigJ'), // Ви ввели некоректний тип e-mail
  }),
);
