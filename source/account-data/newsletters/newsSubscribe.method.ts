import { newsSubscribeSchema } from '../../core/user/user.schema';
import { accountOperation } from '../account-operation';
import { getNewsletterErrorMessages } from './newsletter-error-messages';

type Subscriber = {
  email: string | null;
  name: string | null;
  gender: string | null;
  utmCampaign?: string;
  utmSource?: string;
  utmMedium?: string;
  formType?: string;
};

export default accountOperation(
  'newsSubscribe',
  async ({ api }, { email, name, gender, utmCampaign, utmSource, utmMedium, formType }: Subscriber) => {
    const body = newsSubscribeSchema.parse({
      email,
      subscriberName: name,
      gender,
      utm_campaign: utmCampaign,
      utm_source: utmSource,
      utm_medium: utmMedium,
      formType,
    });
    await api('/news/subscribe/', { method: 'POST', body });
    return true;
  },
  (i18n) => ({
    ...getNewsletterErrorMessages(i18n),
    4004: i18n._('rORI93'), // Некоректна стать
    4005: i18n._('lldrNy'), // Некоректне ім'я для зареєстрованого користувача
    defaultMessage: i18n._('9Gekxg'), // Помилка при відправці запиту
  }),
);
