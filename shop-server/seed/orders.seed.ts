import { format, subHours } from 'date-fns';
import type { FullOrder } from '../../source/orders/order.schema';
import { getPaidPrice, type Product } from '../catalogue/product';
import { toOrderLine } from '../orders/order-line';
import { SITE, text, type Kept } from '../texts';
import { createUsers, CUSTOMER_A } from './customers.seed';
import { createBrands } from './dictionaries.seed';
import { findProduct } from './products.seed';
import { createProductTypes, createSections } from './sections.seed';

/** An order as the shop keeps it; `userId` is null for a guest's. */
export type KeptOrder = Kept<FullOrder> & { userId: number | null };
type Fields = Partial<KeptOrder>;

const FIRST_ID = 1001;

const dictionaries = { brands: createBrands(), sections: createSections(), productTypes: createProductTypes() };

const toLine = (product: Product) =>
  toOrderLine(dictionaries, {
    product,
    size: Object.keys(product.sizes)[0]!,
    amount: 1,
    totalPrice: product.price,
    totalFinishPrice: getPaidPrice(product),
  });

const status = (statusLevel: KeptOrder['statusLevel'], statusColor: string, ua: string, ru: string): Fields => ({
  statusLevel,
  statusColor,
  statusText: text(ua, ru),
});
const paid: Fields = { paid: true, paidStatus: 'paid' };
const completed = { ...status(5, 'green', 'Виконано', 'Выполнен'), ...paid };

const toPoint = (deliveryType: number, postType: string, ua: string, ru: string): Fields => ({
  deliveryType,
  postType,
  post: text(ua, ru),
});
const toBranch = (deliveryType: number) =>
  toPoint(deliveryType, 'department', 'Відділення №1: вул. Шевченка, 2', 'Отделение №1: ул. Шевченко, 2');
const toDoor = (deliveryType: number): Fields => ({
  deliveryType,
  address: text('вул. Садова, 12, кв. 7', 'ул. Садовая, 12, кв. 7'),
});
const receipts = (...numbers: number[]) => numbers.map((number) => `${SITE}/receipts/${number}/`);
const parcel = (declarationNumber: string) =>
  [
    declarationNumber,
    { declarationNumber, declarationStateCode: 5, declarationStatus: text('Прямує до міста', 'Следует в город') },
  ] as const;

// Newest first: hours since the order, the slugs of its goods, and what sets it apart.
const rows: [hours: number, slugs: string[], ...Fields[]][] = [
  [
    0,
    ['sale'],
    status(2, 'orange', 'Очікує на оплату', 'Ожидает оплаты'),
    toBranch(1),
    { availableForPayment: true, payTimer: '14:59', reverseAvailability: true },
  ],
  [
    3,
    ['plain'],
    status(2, 'orange', 'Час на оплату минув', 'Время на оплату истекло'),
    toDoor(3),
    { repeatPayAvailability: true, reverseAvailability: true },
  ],
  [8, ['one-size'], status(0, 'gray', 'Створено', 'Создан'), toBranch(5), { paidType: 'fondy' }],
  [
    20,
    ['new'],
    status(1, 'orange', 'Підтвердьте покупку в банку', 'Подтвердите покупку в банке'),
    toBranch(1),
    { paidType: 'monobank', paidStatus: 'processing', reverseAvailability: true },
  ],
  [
    48,
    ['unisex', 'capsule'],
    status(4, 'blue', 'У дорозі', 'В пути'),
    toBranch(6),
    { paidType: 'COD', declarations: Object.fromEntries([parcel('20450000000011'), parcel('20450000000028')]) },
  ],
  [
    70,
    ['outlet'],
    status(3, 'blue', 'Чекає на вас у магазині', 'Ждёт вас в магазине'),
    paid,
    { deliveryType: 2, shopId: 17 },
  ],
  [
    120,
    ['capsules'],
    completed,
    toPoint(4, 'postmat', 'Поштомат №2: просп. Незалежності, 3', 'Почтомат №2: просп. Независимости, 3'),
    { refundAvailability: true, echecks: receipts(7001), declarations: ['20450000000035'] },
  ],
  [
    200,
    ['rich', 'likes-1500', 'only-zelvora'],
    completed,
    toDoor(7),
    { refundAvailability: true, echecks: receipts(7002, 7003, 7004) },
  ],
  [400, ['black-friday'], completed, { deliveryType: 8, shopId: 9, offline: true, paidType: 'terminal' }],
  [
    900,
    ['sale', 'plain', 'new', 'one-size', 'capsule', 'one-colour'],
    completed,
    toBranch(1),
    { description: 'Зателефонуйте після 18:00' },
  ],
  [1500, ['collection'], status(0, 'gray', 'Скасовано', 'Отменён'), toBranch(1), { paidStatus: 'reverse' }],
  [
    2400,
    ['view-360'],
    status(5, 'gray', 'Кошти повернено', 'Деньги возвращены'),
    toBranch(1),
    { paidStatus: 'refund' },
  ],
];

export function createOrders(products: Product[], now: Date): KeptOrder[] {
  const { name, surname, middleName, phone, email, card } = createUsers().find(({ id }) => id === CUSTOMER_A)!;
  return rows.map(([hours, slugs, ...fields], position) => {
    const lines = slugs.map((slug) => toLine(findProduct(products, slug)));
    const sum = (key: 'totalPrice' | 'totalFinishPrice') => lines.reduce((total, line) => total + line[key], 0);
    const discount = sum('totalPrice') - sum('totalFinishPrice');
    const order: KeptOrder = {
      id: FIRST_ID + position,
      userId: CUSTOMER_A,
      date: format(subHours(now, hours), 'yyyy-MM-dd HH:mm:ss'),
      name,
      surname,
      middleName,
      phone: phone!,
      email,
      card,
      city: text('Київ', 'Киев'),
      deliveryType: 1,
      post: null,
      postType: null,
      address: null,
      shopId: 0,
      infoStatus: null,
      products: lines,
      totalPrice: sum('totalPrice'),
      totalFinishPrice: sum('totalFinishPrice'),
      discountTotal: discount,
      discountRevaluation: discount,
      discountPromotion: 0,
      discountCard: 0,
      discountBonus: 0,
      discountPromoCode: 0,
      promoCode: null,
      bonusAmount: 0,
      paidType: 'liqpay',
      paid: false,
      paidStatus: 'unknown',
      payTimer: null,
      availablePaymentTypes: ['liqpay'],
      availableForPayment: false,
      repeatPayAvailability: false,
      refundAvailability: false,
      reverseAvailability: false,
      description: null,
      isTest: false,
      offline: false,
      notcall: false,
      echecks: null,
      ordersRefundRequests: [],
      declarations: [],
    };
    return fields.reduce<KeptOrder>((whole, part) => ({ ...whole, ...part }), order);
  });
}
