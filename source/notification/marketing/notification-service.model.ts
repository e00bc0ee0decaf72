import { parseDate } from '../../core/dates/date.helpers';
import { unknownToError } from '../../core/errors/errors';
import { logger } from '../../core/errors/logger';
import { isLanguage, languages, type Language } from '../../core/languages/locales.constants';
import type { User } from '../../core/user/user.schema';
import { BUILD_INFO, OS_INFO } from '../../platform/device/device.constants';
import { marketing } from '../../platform/push/marketing';
import type { ContactAttributes } from '../../platform/push/marketing.types';
import { isDevelopmentAppUrl } from '../is-development-app-url';

const FIELDS_KEYS = { gender: 'ЛИЧНЫЕ_ДАННЫЕ.ПОЛ', birthday: 'ЛИЧНЫЕ_ДАННЫЕ.ДЕНЬ_РОЖДЕНИЯ' };
const GENDER_SERVICE_VALUES = { male: 'м', female: 'ж' };

type Gender = string | null | undefined;
type UserId = number | null | undefined;
type Customer = Pick<User, 'phone' | 'email' | 'name' | 'surname' | 'birthday' | 'language'> & { gender: Gender };
type Guest = { language?: Language; gender?: Gender };

/** Converts "05.03.1990" to "1990-03-05". Returns null for any other format and for a date that doesn't exist. */
function convertStringDateToISOFormat(text: string) {
  const [, day = '', month = '', year] = /^(\d\d?)\.(\d\d?)\.(\d{4})$/.exec(text) ?? [];
  if (year && parseDate(text)) return `${year}-${month.padStart(2, '0')}-${day.padStart(2, '0')}`;
  logger.warn(unknownToError('The text is no date').setScope('convertStringDateToISOFormat [notification.helpers]'));
  return null;
}

/** The marketing service knows only women and men. */
const transformToUserGender = (gender?: string | null) => (gender === 'female' ? 'female' : 'male');

const getLanguageCode = (language?: string) => isLanguage(language) && { languageCode: languages[language] };

const getGenderFields = (gender: Gender) =>
  gender === 'male' || gender === 'female' ? [{ key: FIELDS_KEYS.gender, value: GENDER_SERVICE_VALUES[gender] }] : [];

function getBirthdayFields(birthday: string | null) {
  const value = birthday && convertStringDateToISOFormat(birthday);
  return value ? [{ key: FIELDS_KEYS.birthday, value }] : [];
}

function composeAttributesByUserData(customer: Customer): ContactAttributes {
  const { phone, email, name, surname, gender, birthday, language } = customer;
  return {
    ...(phone && { phone }),
    ...(email && { email }),
    ...(name && { firstName: name }),
    ...(surname && { lastName: surname }),
    ...getLanguageCode(language),
    ...((gender || birthday) && { fields: [...getBirthdayFields(birthday), ...getGenderFields(gender)] }),
  };
}

const composeAttributesByAnonymousUserData = ({ language, gender }: Guest): ContactAttributes => ({
  ...getLanguageCode(language),
  fields: getGenderFields(transformToUserGender(gender)),
});

async function setAuthorizedUserAttributes(userId: number, userAttributes: ContactAttributes) {
  if (isDevelopmentAppUrl()) return;
  try {
    await marketing.setUserAttributes({ externalUserId: String(userId), user: { userAttributes } });
  } catch {
    const facts = { userId, userAttributes: Object.keys(userAttributes), BUILD_INFO, OS_INFO };
    logger.info('setAuthorizedUserAttributes not successfull [notification-service.model]', facts);
  }
}

async function setAnonymousUserAttributes(attributes: ContactAttributes) {
  if (isDevelopmentAppUrl()) return;
  try {
    await marketing.setAnonymousUserAttributes(attributes);
  } catch {
    const facts = { attributes: Object.keys(attributes), BUILD_INFO, OS_INFO };
    logger.info('setAnonymousUserAttributes not successfull [notification-service.model]', facts);
  }
}

const setAttributes = (userId: UserId, attributes: ContactAttributes) =>
  userId ? setAuthorizedUserAttributes(userId, attributes) : setAnonymousUserAttributes(attributes);

/** Tells the marketing service about the customers to whom it writes. Nothing here throws or rejects. */
export const NotificationServiceModel = {
  composeAttributesByUserData,
  composeAttributesByAnonymousUserData,
  setAuthorizedUserAttributes,
  setAnonymousUserAttributes,

  setAttributesByUserData: (user: Customer & { id: number }) =>
    void setAuthorizedUserAttributes(user.id, composeAttributesByUserData(user)),
  setAttributesByAnonymousUserData: (guest: Guest) =>
    void setAnonymousUserAttributes(composeAttributesByAnonymousUserData(guest)),

  setUserLanguage: (userId: UserId, language: Language) => setAttributes(userId, { languageCode: languages[language] }),
  // Nobody calls this yet.
  async setUserGender(userId: UserId, gender: Gender) {
    const fields = getGenderFields(gender);
    if (fields.length > 0) await setAttributes(userId, { fields });
  },
};
