import type { ProductsGroup } from '../../source/catalog-data/products/product.schema';
import type { Product } from '../catalogue/product';
import { text, type Kept } from '../texts';
import { ACCESSORIES, CLOTHES, SHOES } from './sections.seed';

/** The groups of goods that the search screen offers before anything is typed. */
export function createProductsGroups(products: Product[]): Kept<ProductsGroup>[] {
  const isOffered = ({ published, trash, totalSizesAmount }: Product) => published && !trash && totalSizesAmount > 0;
  const take = (choose: (product: Product) => boolean, count: number) =>
    products
      .filter((product) => isOffered(product) && choose(product))
      .slice(-count)
      .map(({ id }) => id);
  const group = { description: null, published: true };

  return [
    {
      ...group,
      id: 1,
      unique: 'nova-kolektsiya',
      name: text('Щойно привезли', 'Только привезли'),
      position: 2,
      productsList: take(({ newArrivals }) => newArrivals, 8),
    },
    // Simulates a group that still contains a withdrawn product: no product has the id 99999.
    {
      ...group,
      id: 2,
      unique: 'na-probizhku',
      name: text('На пробіжку', 'На пробежку'),
      position: 1,
      productsList: [...take(({ tags }) => tags.includes('dlya-bihu'), 6), 99_999],
    },
    { ...group, id: 3, unique: null, name: null, position: 3, productsList: take(({ outlet }) => outlet, 5) },
  ];
}

/**
 * Recommendations for the products of a section and its subsections. `goesWith` lists the sections from which the shop
 * recommends products, each with the heading for them.
 */
export const createProposals = () => [
  {
    sectionId: SHOES,
    goesWith: [
      { sectionId: 204, proposals: text('Шкарпетки до нової пари', 'Носки к новой паре') },
      { sectionId: 153, proposals: text('Штани для бігу', 'Брюки для бега') },
      { sectionId: 201, proposals: text('Рюкзак на тренування', 'Рюкзак на тренировку') },
    ],
  },
  { sectionId: CLOTHES, goesWith: [{ sectionId: 101, proposals: text('Взуття до образу', 'Обувь к образу') }] },
  { sectionId: ACCESSORIES, goesWith: [] },
];
