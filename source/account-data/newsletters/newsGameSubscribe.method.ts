import { accountOperation } from '../account-operation';
import { getNewsletterErrorMessages } from './newsletter-error-messages';

export default accountOperation(
  'newsGameSubscribe',
  async ({ api }, email: string) => {
    await api('/news/subscribe/', { method: 'POST', body: { email, formType: 'Landingame' } });
    return true;
  },
  getNewsletterErrorMessages,
);
