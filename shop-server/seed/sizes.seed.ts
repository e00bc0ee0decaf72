import type { SizeManual } from '../../source/catalog-data/filter/filter.schema';
import type { ManualSize, SizesGrid } from '../../source/catalog-data/sizes/sizes-grid.schema';
import { text, type Kept, type Text } from '../texts';
import { ACCESSORIES, CLOTHES, SHOES } from './sections.seed';

// Foot length in centimetres, and the European sizes that it covers.
const shoeSizes: [string, ...string[]][] = [
  ['15', '24', '24.5'],
  ['15.5', '25'],
  ['16', '25.5', '26'],
  ['16.5', '26.5'],
  ['17', '27', '27.5'],
  ['17.5', '28'],
  ['18', '28.5', '29'],
  ['18.5', '29.5'],
  ['19', '30'],
  ['19.5', '30.5', '31'],
  ['20', '31.5', '32'],
  ['20.5', '32.5'],
  ['21', '33', '33.5'],
  ['21.5', '34'],
  ['22', '34.5', '35', '35.5'],
  ['22.5', '36'],
  ['23', '36.5', '37'],
  ['23.5', '37.5'],
  ['24', '38'],
  ['24.5', '38.5', '39'],
  ['25', '39.5', '40'],
  ['25.5', '40.5'],
  ['26', '41', '41.5'],
  ['26.5', '42'],
  ['27', '42.5'],
  ['27.5', '43'],
  ['28', '43.5', '44'],
  ['28.5', '44.5'],
  ['29', '45'],
  ['29.5', '45.5'],
  ['30', '46', '46.5', '47'],
];

const clothesSizes: [string, ...string[]][] = [
  ['XS', '40', '42'],
  ['S', '44'],
  ['M', '46', '48'],
  ['L', '50'],
  ['XL', '52'],
  ['2XL', '54', '56'],
  ['3XL', '58'],
  ['98-104', '98', '104'],
  ['110-116', '110', '116'],
  ['122-128', '122', '128'],
  ['134-140', '134', '140'],
  ['146-152', '146', '152'],
];

const accessorySizes: [string, ...string[]][] = [
  ['S', '35-38'],
  ['M', '39-42'],
  ['L', '43-46'],
  ['UNI', 'UNI'],
];

/** The sizes of the whole catalogue in the order in which they are shown everywhere. */
export const createManualSizes = (): (ManualSize & SizeManual)[] =>
  (
    [
      [SHOES, shoeSizes],
      [CLOTHES, clothesSizes],
      [ACCESSORIES, accessorySizes],
    ] as const
  ).flatMap(([sectionId, sizes]) => sizes.map(([worldSize, ...euroSizes]) => ({ sectionId, worldSize, euroSizes })));

export const ADULT_SHOES = 11;
export const CHILD_SHOES = 12;
export const ADULT_CLOTHES = 21;
export const CHILD_CLOTHES = 22;
export const ACCESSORY = 31;

type Row = { size: string; euro: string; code: string | null; note: Text };

function grid(id: number, sectionId: number, title: string, sex: string | null, rows: Row[]): Kept<SizesGrid> {
  const column = <Value>(read: (row: Row) => Value) => Object.fromEntries(rows.map((row) => [row.size, read(row)]));
  return {
    id,
    sectionId,
    sex,
    dimensionalGridStandartsTitle: title,
    articules: [],
    brandId: null,
    sizeAvailability: true,
    intersections: column(({ code }) => code),
    intersectionsEuro: column(({ euro }) => euro),
    description: column(({ note }) => note),
  };
}

// The last size of each grid is too new for the warehouse: it has no code, so no shop can have it in stock.
const rows = (sizes: [string, ...string[]][], code: (size: string) => string, note: (size: string) => Text): Row[] =>
  sizes.map(([size, ...euro], position) => ({
    size,
    euro: euro.join('/'),
    code: position === sizes.length - 1 ? null : code(size),
    note: note(size),
  }));

const footNote = (size: string) =>
  text(`Довжина стопи ${size.replace('.', ',')} см`, `Длина стопы ${size.replace('.', ',')} см`);
const heightNote = (size: string) => text(`Зріст ${size} см`, `Рост ${size} см`);

const chests: Record<string, string> = {
  XS: '82-86',
  S: '86-92',
  M: '92-98',
  L: '98-104',
  XL: '104-110',
  '2XL': '110-116',
  '3XL': '116-122',
};

export const createSizesGrids = (): Kept<SizesGrid>[] => [
  // The American size for adults is about the foot length in centimetres minus 18.
  grid(
    ADULT_SHOES,
    SHOES,
    'US',
    'unisex',
    rows(shoeSizes.slice(14), (size) => String(Number(size) - 18), footNote),
  ),
  grid(
    CHILD_SHOES,
    SHOES,
    'US',
    'child',
    rows(shoeSizes.slice(0, 19), (size) => `K${Number(size) - 7}`, footNote),
  ),
  grid(
    ADULT_CLOTHES,
    CLOTHES,
    'UA',
    'unisex',
    rows(
      clothesSizes.slice(0, 7),
      (size) => String(clothesSizes.findIndex(([known]) => known === size) * 2 + 42),
      (size) => text(`Обхват грудей ${chests[size]} см`, `Обхват груди ${chests[size]} см`),
    ),
  ),
  grid(
    CHILD_CLOTHES,
    CLOTHES,
    'UA',
    'child',
    rows(clothesSizes.slice(7), (size) => size.split('-')[0] ?? size, heightNote),
  ),
  grid(
    ACCESSORY,
    ACCESSORIES,
    'INT',
    null,
    rows(
      [accessorySizes[3]!, ...accessorySizes.slice(0, 3)],
      (size) => `A-${size}`,
      (size) =>
        size === 'UNI' ? text('Один розмір на всіх', 'Один размер для всех') : text(`Розмір ${size}`, `Размер ${size}`),
    ),
  ),
];
