import type { ProductFull, StockByCity } from '../../source/catalog-data/product.schema';
import type { City } from '../../source/catalog-data/city.schema';
import type { Shop } from '../../source/catalog-data/shop.schema';
import type { Kept } from '../texts';
import { createCarts, createCards, createSessions, createSubscriptions, createUsers, createWishes } from './customers.seed';
import {
  createBrands,
  createCollections,
  createColors,
  createCountries,
  createMaterials,
  createSeasons,
  createTags,
  createTechnologies,
} from './dictionaries.seed';
import { createNotifications } from './notifications.seed';
import { createPromotions } from './promotions.seed';
import { createProductTypes, createSections } from './sections.seed';
import { createSettings, createVersions } from './settings.seed';
import { createManualSizes, createSizesGrids } from './sizes.seed';

/**
 * Everything that a new shop has, by the names under which `/__state/` gives it. It is the same at every start;
 * only moments are counted from `now`.
 */
export const createData = (now: Date) => ({
  settings: createSettings(),
  versions: createVersions(),

  users: createUsers(),
  sessions: createSessions(),
  carts: createCarts(),
  wishes: createWishes(),
  subscriptions: createSubscriptions(),
  notifications: createNotifications(now),
  cards: createCards(),

  products: [] as Kept<ProductFull>[],
  stock: {} as StockByCity,
  shops: [] as Kept<Shop>[],
  cities: [] as Kept<City>[],

  brands: createBrands(),
  collections: createCollections(),
  colors: createColors(),
  countries: createCountries(),
  manualSizes: createManualSizes(),
  materials: createMaterials(),
  productTypes: createProductTypes(),
  promotions: createPromotions(),
  seasons: createSeasons(),
  sections: createSections(),
  sizesGrids: createSizesGrids(),
  tags: createTags(),
  technologies: createTechnologies(),
});

export type ShopData = ReturnType<typeof createData>;
