import { beforeEach, expect, it } from 'vitest';
import type { CreateOrderBody } from '../../source/orders/order.schema';
import type { KeptOrder } from '../seed/orders.seed';
import { openShop } from '../test-shop';

const shop = openShop();
const { call, steer } = shop;
const read = async (name: string) => (await steer('GET', `/__state/${name}`)).json();

const A = { token: 'seed-token-a' };
const [plain, sale] = [
  { id: 10001, articul: 'any', size: 'M', amount: 2, item_list_name: null },
  { id: 10004, articul: 'any', size: '27', amount: 1, item_list_name: null },
];

beforeEach(() => steer('POST', '/__reset'));

const order = (fields: Partial<CreateOrderBody> = {}, session = {}) =>
  call(
    '/orders-service/',
    {
      cs: '(direct)',
      cn: '(not set)',
      ck: '(not set)',
      cm: 'mobile_app',
      products: [plain],
      promoCode: '',
      name: 'Ірина',
      surname: 'Мельник',
      middleName: 'Петрівна',
      phone: '+380931112233',
      email: 'iryna@example.com',
      indexCOATSU: '8000000000',
      deliveryType: 'novaPoshta',
      refPost: 'novaPoshta-8000000000-5',
      deliveryAddress: '',
      street: '',
      house: '',
      flat: '',
      addressRef: '',
      reserveTrpoint: null,
      paidType: 'liqpay',
      comments: 'Без дзвінка',
      notcall: 1,
      askCard: 0,
      askCheck: 0,
      tcdMarker: '',
      googleSessionID: '',
      googleClientID: 'null',
      ...fields,
    } satisfies CreateOrderBody,
    session,
  );
const recalculate = (products: unknown, promoCode = '', session = {}) =>
  call('/cart-service/recalculate/', { cart: { promoCode }, dcOption: 'web', products }, session);

it('keeps for its buyer exactly what the cart showed, and takes it from the stock', async () => {
  const [{ data: priced }, before] = [await recalculate([plain, sale], 'SPORT15', A), await read('products')];
  const { data } = await order({ products: [plain, sale], promoCode: 'SPORT15' }, A);

  const [kept]: KeptOrder[] = await read('orders');
  expect(kept).toMatchObject({
    id: data.id,
    userId: 101,
    phone: '+380931112233',
    totalFinishPrice: priced.cart.salePrice,
    discountPromoCode: priced.cart.discountPromoCode,
    promoCode: 'SPORT15',
    description: 'Без дзвінка',
    notcall: true,
    availableForPayment: true,
  });
  expect((await call('/orders-service/?withPaid=false', undefined, A)).data[0].id).toBe(data.id);

  const stock = (products: { id: number; sizes: Record<string, number>; totalSizesAmount: number }[]) => {
    const { sizes, totalSizesAmount } = products.find(({ id }) => id === plain.id)!;
    return [sizes.M, totalSizesAmount];
  };
  expect(stock(await read('products'))).toEqual(stock(before).map((pieces) => pieces! - 2));
});

it('shows an order to whoever knows its number and phone', async () => {
  const { data } = await order();
  const ask = (id: number, phone: string) => call(`/orders-service/?id=${id}&phone=${encodeURIComponent(phone)}`);

  expect((await ask(data.id, '+380931112233')).data).toMatchObject([{ id: data.id, name: 'Ірина' }]);
  expect(await ask(data.id, '+380931112244')).toMatchObject({ code: 4002 });
  expect((await ask(9999, '+380931112233')).data).toEqual([]);
});

it('uses a personal promocode up', async () => {
  await order({ promoCode: 'SVYATO20' }, A);
  expect((await recalculate([plain], 'SVYATO20', A)).data.cart.errorCodes).toEqual([4008]);
});

const door = { deliveryType: 'meestTD', refPost: '', addressRef: 'street-8000000000-1', house: '12' } as const;

it.each<[string, Partial<CreateOrderBody>, number]>([
  ['an unknown city', { indexCOATSU: '1' }, 40032],
  ['a branch of another city', { refPost: 'novaPoshta-6310100000-5' }, 40043],
  ['a parcel locker in the place of a branch', { refPost: 'novaPoshtaPostmat-8000000000-5' }, 40043],
  ['an unknown street', { ...door, addressRef: 'street-1' }, 40052],
  ['a closed shop', { deliveryType: 'pickup', refPost: '', reserveTrpoint: 102 }, 40025],
  ['a payment that this delivery does not allow', { ...door, paidType: 'COD' }, 40040],
  ['more than there is', { products: [{ ...plain, amount: 5000 }] }, 4048],
  ['nothing', { products: [] }, 4048],
  ['an e-mail that is none', { email: 'iryna' }, 40031],
])('refuses %s and changes nothing', async (_, fields, code) => {
  const before = [await read('orders'), await read('products')];
  expect(await order(fields)).toMatchObject({ code, status: 'error' });
  expect([await read('orders'), await read('products')]).toEqual(before);
});

it('refuses a sum above the limit', async () => {
  await steer('PUT', '/__state/limits', { cartSum: 200_000, orderSum: 1000 });
  expect(await order()).toMatchObject({ code: 40093 });
});
