import type { DeliveryPoint, DeliveryStreet, DirectoryCity } from '../../source/checkout/directory/delivery.schema';
import type { CourierDeliveryType, DeliveryType } from '../../source/core/delivery/delivery.schema';
import { text, type Kept, type Text } from '../texts';
import { createCities } from './cities.seed';

// The carriers' directories. Delivery points and streets refer to their settlement by its KOATUU code, `index`.

export type PointKind = Exclude<DeliveryType, CourierDeliveryType | 'pickup'>;

export const pointKinds: Record<PointKind, [DeliveryPoint['type'], Text]> = {
  novaPoshta: ['department', text('Відділення', 'Отделение')],
  novaPoshtaPostmat: ['postmat', text('Поштомат', 'Почтомат')],
  meestDepartment: ['department', text('Відділення', 'Отделение')],
  meestPostmat: ['postmat', text('Поштомат', 'Почтомат')],
  ukrPoshta: ['department', text('Відділення', 'Отделение')],
};

const usual: Record<PointKind, number> = {
  novaPoshta: 24,
  novaPoshtaPostmat: 8,
  meestDepartment: 6,
  meestPostmat: 4,
  ukrPoshta: 6,
};

export type Settlement = Kept<DirectoryCity> & { isRegionalCentre: boolean };
type ServedSettlement = Settlement & { indexCOATSU: string };

const cities = createCities();
const centre = (
  slug: string,
  indexCOATSU: string,
  id: string,
  idMeest: string,
  idUkrPoshta: string,
): ServedSettlement => ({
  name: cities.find(({ unique }) => unique === slug)!.name,
  indexCOATSU,
  id,
  idMeest,
  idUkrPoshta,
  isRegionalCentre: true,
});

const places: [ServedSettlement, Partial<typeof usual>][] = [
  [
    centre(
      'kiev',
      '8000000000',
      '8d5a980d-391c-11dd-90d9-001a92567626',
      '5cb61671-749b-11df-b112-00215aee3ebe',
      '29713',
    ),
    { ...usual, novaPoshta: 2500 },
  ],
  [
    centre(
      'khv',
      '6310100000',
      'db5c88e0-391c-11dd-90d9-001a92567626',
      '87162365-749b-11df-b112-00215aee3ebe',
      '24550',
    ),
    { ...usual, novaPoshtaPostmat: 0 },
  ],
  [
    centre('od', '5110100000', 'db5c88d0-391c-11dd-90d9-001a92567626', '6ed81d37-749b-11df-b112-00215aee3ebe', '17069'),
    usual,
  ],
  [
    centre('zp', '2310100000', 'db5c88c6-391c-11dd-90d9-001a92567626', '56bdd4c6-749b-11df-b112-00215aee3ebe', '8968'),
    usual,
  ],
  [centre('lvov', '4610100000', 'nova-lviv', 'meest-lviv', '14288'), usual],
  [
    {
      name: text('Вербівка', 'Вербовка'),
      indexCOATSU: '7121581001',
      id: 'nova-verbivka',
      idMeest: null,
      idUkrPoshta: null,
      isRegionalCentre: false,
    },
    { novaPoshta: 1 },
  ],
];

// Settlements that are in the directory although nothing can be sent there.
const unserved: Settlement[] = [
  { name: text('Вербове', 'Вербовое'), indexCOATSU: null, id: 'nova-verbove', idMeest: null, idUkrPoshta: null },
  { name: text('Верба', 'Верба'), indexCOATSU: '7420881001', id: null, idMeest: null, idUkrPoshta: null },
].map((settlement) => ({ ...settlement, isRegionalCentre: false }));

const streetNames: Text[] = [
  text('вул. Соборна', 'ул. Соборная'),
  text('вул. Шевченка', 'ул. Шевченко'),
  text('просп. Незалежності', 'просп. Независимости'),
  text('вул. Садова', 'ул. Садовая'),
  text('бульв. Лесі Українки', 'бульв. Леси Украинки'),
  text('пров. Спортивний', 'пер. Спортивный'),
];

export const createSettlements = (): Settlement[] => [...places.map(([settlement]) => settlement), ...unserved];

export type KeptPoint = Kept<DeliveryPoint> & { index: string; kind: PointKind };

// The numbers of a settlement's delivery points advance in steps of this prime, modulo their count. So each number
// occurs once, but the points are not sorted, and the app has to sort them.
const STRIDE = 7919;

const createNumberedPoints = ({ indexCOATSU: index }: ServedSettlement, kind: PointKind, count: number): KeptPoint[] =>
  Array.from({ length: count }, (_, position) => {
    const [type, word] = pointKinds[kind];
    const number = (((position + 1) * STRIDE) % count) + 1;
    const limit = type === 'department' && number % 3 === 0 ? ' (до 30 кг)' : '';
    const street = streetNames[number % streetNames.length]!;
    const name = (language: keyof Text) =>
      `${word[language]} №${number}${limit}: ${street[language]}, ${(number % 90) + 1}`;
    return {
      index,
      kind,
      type,
      cityId: index,
      departmentId: `${kind}-${index}-${number}`,
      name: text(name('ua'), name('ru')),
    };
  });

const createFreightPoint = ({ indexCOATSU: index }: ServedSettlement): KeptPoint => ({
  index,
  kind: 'novaPoshta',
  type: 'department',
  cityId: index,
  departmentId: `novaPoshta-${index}-freight`,
  name: text('Вантажне відділення: вул. Садова, 1', 'Грузовое отделение: ул. Садовая, 1'),
});

export const createDeliveryPoints = (): KeptPoint[] => [
  ...places.flatMap(([settlement, counts]) =>
    (Object.entries(counts) as [PointKind, number][]).flatMap(([kind, count]) =>
      createNumberedPoints(settlement, kind, count),
    ),
  ),
  createFreightPoint(places[0]![0]),
];

export const createStreets = (): (Kept<DeliveryStreet> & { index: string })[] =>
  places.flatMap(([{ indexCOATSU: index }]) =>
    streetNames.map((name, position) => ({
      index,
      name,
      cityRef: index,
      addressRef: `street-${index}-${position + 1}`,
    })),
  );
