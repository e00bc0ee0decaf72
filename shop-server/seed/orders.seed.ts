import { format, subHours } from 'date-fns';
import type { FullOrder } from '../../source/orders/order.schema';
import { getSizesInStock } from '../catalogue/facets';
import { priceCart } from '../catalogue/pricing';
import type { Product } from '../catalogue/product';
import { toOrderGoods, type KeptOrderLine } from '../orders/order-goods';
import {
  awaitsBank,
  awaitsPayment,
  cancelled,
  completed,
  created,
  paid,
  paymentTimeOver,
  status,
} from '../orders/order-states';
import { addRefundRequest, getRefundAvailability } from '../orders/refunds';
import { SITE, text, type Kept } from '../texts';
import { createUsers, CUSTOMER_A } from './customers.seed';
import { createBrands } from './dictionaries.seed';
import { findProduct } from './products.seed';
import { createPromotions } from './promotions.seed';
import { createRefundPoints } from './refund-points.seed';
import { createProductTypes, createSections } from './sections.seed';
import { createSettings } from './settings.seed';

/** An order as the shop stores it. `readOrder` returns its state at a given time. */
export type KeptOrder = Omit<Kept<FullOrder>, 'products'> & {
  /** Null for a guest's order. */
  userId: number | null;
  products: KeptOrderLine[];
  /** When the time to pay is over. Without it, there is no time limit, and `payTimer` is returned as it is stored. */
  payUntil?: string;
  isCancelled?: boolean;
};
type Fields = Partial<KeptOrder>;

const PARTLY_REFUNDED = 1015;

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

type Goods =
  string | ({ slug: string; size?: string; amount?: number } & Pick<KeptOrderLine, 'groupId' | 'storePoint'>);

// Newest first: the order's number, the hours since it was placed, its products, and the fields that differ from the
// usual ones.
const createRows = (now: Date): [id: number, hours: number, goods: Goods[], ...Fields[]][] => [
  [1001, 0, ['sale'], awaitsPayment(now), toBranch(1), { reverseAvailability: true }],
  [1013, 0, ['video-review'], awaitsPayment(now), toDoor(3), { paidType: 'details' }],
  [1002, 3, ['plain'], paymentTimeOver, toDoor(3), { reverseAvailability: true }],
  [1014, 5, ['unisex'], paymentTimeOver, toBranch(1), { paidType: 'monobank', reverseAvailability: true }],
  [1003, 8, ['one-size'], created, toBranch(5), { paidType: 'fondy' }],
  [1004, 20, ['new'], awaitsBank, toBranch(1), { paidType: 'monobank', reverseAvailability: true }],
  [
    1005,
    48,
    ['unisex', 'capsule'],
    status(4, 'blue', 'У дорозі', 'В пути'),
    toBranch(6),
    { paidType: 'COD', declarations: Object.fromEntries([parcel('20450000000011'), parcel('20450000000028')]) },
  ],
  [
    1006,
    70,
    ['outlet'],
    paid,
    status(3, 'blue', 'Чекає на вас у магазині', 'Ждёт вас в магазине'),
    { deliveryType: 2, shopId: 17 },
  ],
  [
    1007,
    120,
    ['capsules'],
    completed,
    toPoint(4, 'postmat', 'Поштомат №2: просп. Незалежності, 3', 'Почтомат №2: просп. Независимости, 3'),
    { refundAvailability: true, echecks: receipts(7001), declarations: ['20450000000035'] },
  ],
  [
    PARTLY_REFUNDED,
    150,
    [
      { slug: 'sale', size: '26' },
      { slug: 'sale', size: '27' },
      { slug: 'capsule', groupId: 'running-set', storePoint: 302 },
      { slug: 'likes-1500', groupId: 'running-set', storePoint: 302 },
      'bare',
      { slug: 'plain', size: 'M', amount: 2 },
    ],
    completed,
    toBranch(1),
    { refundAvailability: true, echecks: receipts(7005) },
  ],
  [
    1008,
    200,
    ['rich', 'likes-1500', 'only-zelvora'],
    completed,
    toDoor(7),
    { refundAvailability: true, echecks: receipts(7002, 7003, 7004) },
  ],
  [1009, 400, ['black-friday'], completed, { deliveryType: 8, shopId: 9, offline: true, paidType: 'terminal' }],
  [
    1010,
    900,
    ['sale', 'plain', 'new', 'one-size', 'capsule', 'one-colour'],
    completed,
    toBranch(1),
    { description: 'Зателефонуйте після 18:00' },
  ],
  [1011, 1500, ['collection'], cancelled, toBranch(1), { paidStatus: 'reverse' }],
  [
    1012,
    2400,
    ['view-360'],
    status(5, 'gray', 'Кошти повернено', 'Деньги возвращены'),
    toBranch(1),
    { paidStatus: 'refund' },
  ],
];

export function createOrders(products: Product[], now: Date): KeptOrder[] {
  const customer = createUsers().find(({ id }) => id === CUSTOMER_A)!;
  const { name, surname, middleName, phone, email, card } = customer;
  const data = {
    products,
    brands: createBrands(),
    sections: createSections(),
    productTypes: createProductTypes(),
    promotions: createPromotions(),
    settings: createSettings(),
    refundPoints: createRefundPoints(),
    promocodes: [],
    deliveryCosts: [],
  };

  const orders = createRows(now).map(([id, hours, goods, ...fields]) => {
    const chosen = goods.map((good) => (typeof good === 'string' ? { slug: good } : good));
    const lines = chosen.map(({ slug, size, amount = 1 }) => {
      const product = findProduct(products, slug);
      return { id: product.id, articul: product.articul, size: size ?? getSizesInStock(product)[0]!, amount };
    });
    const bought = toOrderGoods(data, priceCart({ data, now, customer, lines, promoCode: '' }));
    const order: KeptOrder = {
      id,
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
      ...bought,
      products: bought.products.map((line, position) => {
        const { groupId, storePoint } = chosen[position]!;
        return { ...line, groupId, storePoint };
      }),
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

  const refunded = orders.find(({ id }) => id === PARTLY_REFUNDED)!;
  const lines = getRefundAvailability(data, refunded, now).products.slice(-1);
  const applicant = { name: name!, surname: surname!, middlename: middleName!, email: email! };
  addRefundRequest({ ...data, orders }, refunded, lines, { ...applicant, reason: 'didNotFitSize' }, now);
  return orders;
}
