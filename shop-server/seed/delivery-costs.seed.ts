import type { DeliveryCostRow } from '../../source/core/delivery/delivery.schema';
import { text, type Kept, type Text } from '../texts';

type Way = Pick<DeliveryCostRow, 'deliveryService' | 'deliveryType'>;
type Row = Omit<Kept<DeliveryCostRow>, 'id'>;

const way = (deliveryService: Way['deliveryService'], deliveryType: Way['deliveryType']): Way => ({
  deliveryService,
  deliveryType,
});

const novaBranch = way('novaPochta', 'department');
const ukrBranch = way('ukrPoshta', 'department');
const pickup = way('pickup', 'department');

/** With what a parcel costs below the sum from which delivery is free. */
const deliveries: [Way, hryvnias: number][] = [
  [novaBranch, 80],
  [way('novaPochta', 'postmat'), 70],
  [way('novaPochta', 'courier'), 120],
  [way('meestExpress', 'department'), 65],
  [way('meestExpress', 'postmat'), 60],
  [way('meestExpress', 'courier'), 100],
  [ukrBranch, 45],
  [pickup, 0],
];

const free = text('Безкоштовно', 'Бесплатно');

const describeDelivery = (delivery: Way, hryvnias: number): Row => ({
  ...delivery,
  platform: 'app',
  paidType: 'notSelected',
  percent: 0,
  commentPriceWithinLimit: hryvnias > 0 ? `${hryvnias} грн` : free,
  commentPriceBeyondLimit: free,
  colorAccentPriceWithinLimit: hryvnias === 0,
  colorAccentPriceBeyondLimit: true,
});

const allow = (paidType: Row['paidType'], delivery: Way, comment: Text, percent = 0): Row => ({
  ...delivery,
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
  online: deliveries.map(([delivery]) => allow('online', delivery, online)),
  COD: [allow('COD', novaBranch, onReceipt, 2), allow('COD', ukrBranch, onReceipt, 2)],
  monobank: [allow('monobank', novaBranch, inParts)],
};

/** Which deliveries there are, and how each can be paid. */
export const createDeliveryCosts = (): Kept<DeliveryCostRow>[] =>
  [
    ...deliveries.map(([delivery, hryvnias]) => describeDelivery(delivery, hryvnias)),
    ...Object.values(payments).flat(),
    // The app must make nothing of these: one is for the site, and no such lockers exist.
    { ...allow('COD', pickup, onReceipt, 2), platform: 'web' as const },
    describeDelivery(way('ukrPoshta', 'postmat'), 40),
  ].map((row, position) => ({ id: position + 1, ...row }));
