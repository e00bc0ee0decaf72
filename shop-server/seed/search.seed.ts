import type { PopularQueryManage } from '../../source/search/store/search.schema';
import { text } from '../texts';

export const createPopularQueries = (): PopularQueryManage[] => [
  {
    id: 1,
    position: 1,
    unique: 'cholovichi-krosivky',
    link: '/catalog/krosivki/male/',
    name: text('Чоловічі кросівки', 'Мужские кроссовки'),
  },
  {
    id: 2,
    position: 2,
    unique: 'zhinochi-kurtky',
    link: '/catalog/kurtky/female/?price_to=6000',
    name: text('Жіночі куртки до 6000 грн', 'Женские куртки до 6000 грн'),
  },
  {
    id: 3,
    position: 3,
    unique: 'ryukzak-do-shkoly',
    link: '/catalog/ryukzaky/genders-all/',
    name: text('Рюкзак до школи', 'Рюкзак в школу'),
  },
  {
    id: 4,
    position: 4,
    unique: 'murvento',
    link: '/catalog/sections-all/genders-all/brands-murvento/',
    name: text('Murvento', 'Murvento'),
  },
  // This page exists only on the website, not in the app.
  {
    id: 5,
    position: 5,
    unique: 'robota-v-zelvora',
    link: '/career/',
    name: text('Робота в ZELVORA', 'Работа в ZELVORA'),
  },
];

/** The till's barcodes, each with the slug and the size of its product. */
export const createBarcodes = () => [
  { barcode: '2000000000015', product: 'sale', size: '26.5' },
  { barcode: '2000000000022', product: 'plain', size: 'M' },
  { barcode: '2000000000039', product: 'out-of-stock', size: '27' },
  // The till still knows this barcode, but its product is no longer in the catalogue.
  { barcode: '2000000000046', product: 'zabuta-rich', size: 'UNI' },
];
