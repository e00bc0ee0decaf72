import { parseDate, parseHeaderDate } from '../../core/dates/date.helpers';
import { getPassedTime } from '../../core/lifecycle/passed-time';
import { API_URL_BARCODE } from '../../core/user/user.constants';
import { barcodeSchema } from '../../core/user/user.schema';
import { accountOperation } from '../account-operation';

/** Milliseconds for which a code serves where the server does not tell what time it has. */
const USUAL_LIFE = 60_000;

/** By the server's own clock: the phone's may be wrong. */
function getLife(endTime: string, headers: Headers) {
  const end = parseDate(endTime);
  const now = parseHeaderDate(headers.get('date'));
  if (!end) return 0;
  return now ? end.getTime() - now.getTime() : USUAL_LIFE;
}

export default accountOperation(
  'getBarcode',
  async ({ api, keep }, signal?: AbortSignal) => {
    const { data, headers } = await api(API_URL_BARCODE, { signal }, barcodeSchema);
    keep({ barcode: { ...data, validUntil: getPassedTime() + getLife(data.endTime, headers) } });
    return data;
  },
  (i18n) => ({
    4001: i18n._('Wbw4me'), // Користувач видалено, зверніться до підтримки
    4002: i18n._('o9ErQj'), // До вашого профілю не прив'язана дисконтна картка
    403: i18n._('PNSl9S'), // Заборонено
    4041: i18n._('lpT/Eb'), // Користувач не знайдений, зверніться в підтримку
    4042: i18n._('3Sjo6+'), // Дисконтна картка не знайдена, зверніться до підтримки
    4231: i18n._('F9nmrO'), // Аккаунт заблоковано, зверніться до підтримки
    5001: i18n._('r7rkJQ'), // Відсутній зв'язок із сервером. Спробуйте пізніше
    defaultMessage: i18n._('HhEhj7'), // Не вдалось отримати штрихкод, зверніться у підтримку
  }),
);
