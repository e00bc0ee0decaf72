import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { stubStorage } from '../../../test-support/test-goods';
import type { OrderProduct } from '../../catalog-data/products/order-product.schema';
import { setEnvironment } from '../../core/config';
import { logger } from '../../core/errors/logger';
import { analytics } from '../../platform/analytics/analytics';
import { addReportedOrder, getPurchaseEvent, reportPurchase } from './purchase-report';

const line = (fields: Partial<OrderProduct> = {}) =>
  ({
    articul: 'A1',
    model: 'Runner',
    brand: 'Klyvar',
    type: 'Кросівки',
    section: 'Взуття',
    amount: 2,
    price: 1500,
    totalPrice: 3000,
    totalFinishPrice: 2400,
    ...fields,
  }) as OrderProduct;
const order = (id: number, fields = {}) => ({
  id,
  promoCode: null,
  totalFinishPrice: 2400,
  products: [line()],
  ...fields,
});

const call = vi.spyOn(analytics, 'call');
const warn = vi.spyOn(logger, 'warn');
const tellTester = vi.fn();
let storage: ReturnType<typeof stubStorage>['storage'];

beforeEach(() => {
  vi.clearAllMocks();
  call.mockResolvedValue();
  warn.mockReturnValue();
  vi.spyOn(logger, 'debug').mockReturnValue(undefined);
  storage = stubStorage().storage;
});
afterEach(() => {
  setEnvironment('production');
  vi.unstubAllGlobals();
});

it("a purchase report has each product's total price, and its type (or else its section) as category", () => {
  const products = [line(), line({ type: '', totalFinishPrice: 90 }), line({ type: null })];
  expect(getPurchaseEvent(order(15, { promoCode: 'SPORT15', products }))).toEqual({
    coupon: 'SPORT15',
    currency: 'UAH',
    value: 2400,
    items: [
      { item_id: 'A1', item_name: 'Runner', item_brand: 'Klyvar', item_category: 'Кросівки', quantity: 2, price: 2400 },
      expect.objectContaining({ item_category: 'Взуття', price: 90 }),
      expect.objectContaining({ item_category: 'Взуття' }),
    ],
  });
});

it.each([
  [null, 415, '415'],
  ['41, 415', 15, '41, 415, 15'],
  ['41, 415', 41, null],
  [{ spoilt: true }, 15, '15'],
])('updates the stored list %o for order %i: %o', (kept, id, list) => {
  expect(addReportedOrder(kept, id)).toBe(list);
});

it('reports an order only once, even if it is shown several times in quick succession', async () => {
  await Promise.all([15, 16, 15].map((id) => reportPurchase(order(id), tellTester)));
  await reportPurchase(order(16), tellTester);

  expect(call).toHaveBeenCalledTimes(2);
  expect(storage.getItem('purchaseOrderIds')).toBe('"15, 16"');
});

it.each([
  ['has no lines', { products: [] }],
  ['costs nothing', { totalFinishPrice: 0 }],
  ['the service did not accept', {}],
])('an order that %s does not count as reported, and can be reported later', async (_case, fields) => {
  call.mockRejectedValue(new Error('away'));
  await reportPurchase(order(15, fields), tellTester);
  expect(storage.getItem('purchaseOrderIds')).toBeNull();
  expect(warn).toHaveBeenCalledOnce();
});

it('in the "dev" environment, a purchase report is shown to testers but not sent', async () => {
  setEnvironment('dev');
  await reportPurchase(order(15), tellTester);
  expect(tellTester).toHaveBeenCalledWith(expect.stringContaining('[currentEnv - dev], {"coupon":""'));
  expect(call).not.toHaveBeenCalled();
  expect(storage.getItem('purchaseOrderIds')).toBe('"15"');
});
