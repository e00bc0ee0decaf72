import { spreadCodes } from '../../core/errors/error-messages';
import { unknownToError } from '../../core/errors/errors';
import { orderRepeatPaySchema } from '../order.schema';
import type { OrderStore } from './order.provider';

export default async function restoreOrderPayment(this: OrderStore, { orderId }: { orderId: number }) {
  const { api, handleErrorWithMessages } = this.context;
  try {
    // Whatever text the server returns, the order can be paid again: a refusal would arrive as an error.
    await api(['/order-service/repeatPay/:orderId/', { orderId }], { method: 'POST' }, orderRepeatPaySchema);
    return true;
  } catch (error) {
    return handleErrorWithMessages(
      unknownToError(error).setScope('OrderProvider [restoreOrderPayment.method]'),
      (i18n) => ({
        ...spreadCodes([
          [i18n._('P1GSSK'), 401], // Авторизуйтесь, щоб продовжити
          [i18n._('nDoo4H'), 4041], // Заказ не найден
          [i18n._('RmmUur'), 4042], // У замовленні не знайдені товари, зверніться до підтримки
          [i18n._('vumPKG'), 4043], // Один або кілька товарів не в наявності
          [i18n._('sJyj6J'), 40039, 40040], // Замовлення не можна оплатити вибраним способом (накладений платіж), зверніться до підтримки
          [i18n._('0R9RY3'), 40041], // Замовлення не можна сплатити вибраним способом (швидке замовлення), зверніться у підтримку
          [i18n._('EAPJ0X'), 40042], // Замовлення не можна оплатити вибраним способом (Monobank), зверніться до підтримки
          [i18n._('MXsFd2'), 40043], // Замовлення не можна оплатити вибраним способом (Fondy), зверніться до підтримки
          [i18n._('oX/ibR'), 40044], // Спосіб оплати замовлення не коректний, зверніться у підтримку
          [i18n._('gM2VKh'), 40045], // Час оплати замовлення (15хв) закінчився
          [i18n._('lmYF7X'), 40046, 40047, 40048, 40049], // Замовлення має активну транзакцію, зверніться у підтримку
          [i18n._('Bu0xdK'), 40050], // Замовлення не доступне для оплати (статус замовлення не дозволяє повторно його сплатити, або закінчився 1 місяць на можливу повторну оплату), зверніться до підтримки
        ]),
        defaultMessage: i18n._('RG21Pp'), // Не вдалося повторно провести оплату замовлення, зверніться в підтримку
      }),
    );
  }
}
