import type { Shop } from '../../source/catalog-data/shops/shop.schema';
import { text, type Kept, type Text } from '../texts';
import { KHARKIV, KYIV, LVIV, ODESA, ZAPORIZHZHIA } from './cities.seed';

const shop = (
  id: number,
  [cityId, cityUnique]: [number, string],
  unique: string,
  name: Text,
  address: Text,
  fields: Partial<Shop> = {},
): Kept<Shop> => ({
  id,
  cityId,
  cityUnique,
  unique,
  name,
  address,
  trpoint: 100 + id,
  tel: `+38044${String(5_500_000 + id * 137)}`,
  description: text('Щодня з 10:00 до 21:00', 'Ежедневно с 10:00 до 21:00'),
  metatitle: name,
  metadescr: address,
  metakeys: '',
  tmpClosed: 0,
  sortOrder: id,
  ...fields,
});

const kyiv: [number, string] = [KYIV, 'kiev'];
const kharkiv: [number, string] = [KHARKIV, 'khv'];
const lviv: [number, string] = [LVIV, 'lvov'];

// The shops of Kyiv are not sorted by id, and the app has to sort them.
export const createShops = (): Kept<Shop>[] => [
  shop(
    9,
    kyiv,
    'dniprova-brama',
    text('ТРЦ «Дніпрова Брама»', 'ТРЦ «Днепровы Врата»'),
    text('просп. Соборності, 21, 2 поверх', 'просп. Соборности, 21, 2 этаж'),
    { sortOrder: 1 },
  ),
  shop(
    4,
    kyiv,
    'kashtanova-aleya',
    text('ТЦ «Каштанова Алея»', 'ТЦ «Каштановая Аллея»'),
    text('вул. Велика Васильківська, 114', 'ул. Большая Васильковская, 114'),
    { sortOrder: 2 },
  ),
  shop(
    17,
    kyiv,
    'zelvora-podil',
    text('ZELVORA Поділ', 'ZELVORA Подол'),
    text('вул. Верхній Вал, 30', 'ул. Верхний Вал, 30'),
    { sortOrder: 3 },
  ),
  shop(
    2,
    kyiv,
    'zelvora-livoberezhna',
    text('ZELVORA Лівобережна', 'ZELVORA Левобережная'),
    text('вул. Раїси Окіпної, 5', 'ул. Раисы Окипной, 5'),
    { sortOrder: 4, tmpClosed: 1 },
  ),
  shop(
    21,
    kharkiv,
    'slobozhanskyj',
    text('ТРЦ «Слобожанський»', 'ТРЦ «Слобожанский»'),
    text('просп. Науки, 9', 'просп. Науки, 9'),
  ),
  shop(
    22,
    kharkiv,
    'zelvora-sumska',
    text('ZELVORA Сумська', 'ZELVORA Сумская'),
    text('вул. Сумська, 72', 'ул. Сумская, 72'),
  ),
  shop(
    31,
    [ODESA, 'od'],
    'morska-hvylya',
    text('ТРЦ «Морська Хвиля»', 'ТРЦ «Морская Волна»'),
    text('вул. Генуезька, 24', 'ул. Генуэзская, 24'),
    { tmpClosed: 1 },
  ),
  shop(
    41,
    lviv,
    'vysokyj-zamok',
    text('ТРЦ «Левова Гора»', 'ТРЦ «Львиная Гора»'),
    text('вул. Під Дубом, 7', 'ул. Под Дубом, 7'),
  ),
  shop(
    42,
    lviv,
    'zelvora-halytska',
    text('ZELVORA Галицька', 'ZELVORA Галицкая'),
    text('пл. Галицька, 12', 'пл. Галицкая, 12'),
  ),
  shop(
    51,
    [ZAPORIZHZHIA, 'zp'],
    'kozatska-sich',
    text('ТЦ «Козацька Січ»', 'ТЦ «Казацкая Сечь»'),
    text('просп. Соборний, 147', 'просп. Соборный, 147'),
  ),
];

/** A shop as the warehouse sees it. */
export type StockPoint = {
  id: number;
  cityId: number;
  trpoint: number;
  /** Whether customers can pick up orders from the shop. */
  pickup: 0 | 1;
  /** The share of the products that the shop has in stock, from 0 to 1. */
  share: number;
};

// The warehouse doesn't report the shops of Lviv, but still reports a shop in Kyiv (id 3) that is no longer in the list
// of shops.
export const createStock = (): StockPoint[] => [
  { id: 17, cityId: KYIV, trpoint: 117, pickup: 1, share: 1 },
  { id: 9, cityId: KYIV, trpoint: 109, pickup: 1, share: 0.7 },
  { id: 4, cityId: KYIV, trpoint: 104, pickup: 0, share: 0.8 },
  { id: 2, cityId: KYIV, trpoint: 102, pickup: 1, share: 0.6 },
  { id: 3, cityId: KYIV, trpoint: 103, pickup: 1, share: 0.5 },
  { id: 21, cityId: KHARKIV, trpoint: 121, pickup: 0, share: 0.8 },
  { id: 22, cityId: KHARKIV, trpoint: 122, pickup: 0, share: 0.5 },
  { id: 31, cityId: ODESA, trpoint: 131, pickup: 1, share: 0.6 },
  { id: 51, cityId: ZAPORIZHZHIA, trpoint: 151, pickup: 1, share: 0 },
];
