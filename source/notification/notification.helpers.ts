import { parseDate } from '../core/dates/date.helpers';
import { unknownToError } from '../core/errors/errors';
import { logger } from '../core/errors/logger';

/** "05.03.1990" gives "1990-03-05"; a day that does not exist gives null. */
export function convertStringDateToISOFormat(text: string) {
  const [, day = '', month = '', year] = /^(\d\d?)\.(\d\d?)\.(\d{4})$/.exec(text) ?? [];
  if (year && parseDate(text)) return `${year}-${month.padStart(2, '0')}-${day.padStart(2, '0')}`;
  logger.warn(unknownToError('The text is no date').setScope('convertStringDateToISOFormat [notification.helpers]'));
  return null;
}

/** The marketing service knows only women and men. */
export const transformToUserGender = (gender?: string | null) => (gender === 'female' ? 'female' : 'male');
