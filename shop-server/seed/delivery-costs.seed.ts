import { DELIVERY_TYPES_DISCTIONARY } from '../../source/core/delivery/delivery.constants';
import type { DeliveryCostRow, DeliveryType } from '../../source/core/delivery/delivery.schema';
import { text, type Kept, type Text } from '../texts';

type Row = Omit<Kept<DeliveryCostRow>, 'id'>;

/** The delivery costs of orders that are too small for free delivery. */
const costs: Record<DeliveryType, number> = {
  novaPoshta: 80,
  novaPoshtaPostmat: 70,
  novaPoshtaTD: 120,
  meestDepartment: 65,
  meestPostmat: 60,
  meestTD: 100,
  ukrPoshta: 45,
  pickup: 0,
};
const types = Object.keys(costs) as DeliveryType[];

function describeType(type: DeliveryType): Pick<Row, 'deliveryService' | 'deliveryType'> {
  const { company, method } = DELIVERY_TYPES_DISCTIONARY[type];
  return { deliveryService: company, deliveryType: method };
}

const free = text('Безкоштовно', 'Бесплатно');

const describeDelivery = (type: DeliveryType): Row => ({
  ...describeType(type),
  platform: 'app',
  paidType: 'notSelected',
  percent: 0,
  commentPriceWithinLimit: costs[type] > 0 ? `${costs[type]} грн` : free,
  commentPriceBeyondLimit: free,
  colorAccentPriceWithinLimit: costs[type] === 0,
  colorAccentPriceBeyondLimit: true,
});

const allow = (paidType: Row['paidType'], type: DeliveryType, comment: Text, percent = 0): Row => ({
  ...describeType(type),
  platform: 'app',
  paidType,
  percent,
  commentPriceWithinLimit: comment,
  commentPriceBeyondLimit: comment,
  colorAccentPriceWithinLimit: false,
  colorAccentPriceBeyondLimit: false,
});

const online = text('Без комісії', 'Без комиссии');
const onReceipt = text('Комісія перевізника: 20 грн і 2 % від суми', 'Комиссия перевозчика: 20 грн и 2 % от суммы');
const inParts = text('Без переплат', 'Без переплат');

const payments: Record<Exclude<Row['paidType'], 'notSelected'>, Row[]> = {
  online: types.map((type) => allow('online', type, online)),
  COD: [allow('COD', 'novaPoshta', onReceipt, 2), allow('COD', 'ukrPoshta', onReceipt, 2)],
  monobank: [allow('monobank', 'novaPoshta', inParts)],
};

/** Which deliveries there are, and how each can be paid. */
export const createDeliveryCosts = (): Kept<DeliveryCostRow>[] =>
  [
    ...types.map(describeDelivery),
    ...Object.values(payments).flat(),
    // The app must ignore these rows: the first is only for the website, and the carrier of the second has no parcel
    // lockers.
    { ...allow('COD', 'pickup', onReceipt, 2), platform: 'web' as const },
    { ...describeDelivery('ukrPoshta'), deliveryType: 'postmat' as const },
  ].map((row, position) => ({ id: position + 1, ...row }));
