import { createArticles } from './articles.seed';
import { createBonuses } from './bonuses.seed';
import { createCapsules } from './capsules.seed';
import { createCities } from './cities.seed';
import {
  createAccountStates,
  createBankCards,
  createCarts,
  createCards,
  createLinkedAccounts,
  createSessions,
  createSubscriptions,
  createUsers,
  createWishes,
  type SentCode,
  type Subscriber,
} from './customers.seed';
import { createDeliveries } from './deliveries.seed';
import { createDeliveryCosts } from './delivery-costs.seed';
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
import { createDeliveryPoints, createSettlements, createStreets } from './directory.seed';
import { createBanners, createOutletSections, createSaleSets } from './home.seed';
import { createNotifications } from './notifications.seed';
import { createOrders } from './orders.seed';
import { createProducts } from './products.seed';
import { createPromocodes } from './promocodes.seed';
import { createPromotions } from './promotions.seed';
import { createProperties } from './properties.seed';
import { createProductsGroups, createProposals } from './recommendations.seed';
import { createRefundPoints } from './refund-points.seed';
import { createBarcodes, createPopularQueries } from './search.seed';
import { createProductTypes, createSections } from './sections.seed';
import { createLimits, createSettings, createVersions } from './settings.seed';
import { createShops, createStock } from './shops.seed';
import { createManualSizes, createSizesGrids } from './sizes.seed';

// Created only once, because the products are the same for every shop server and take by far the longest to create.
const products = createProducts();

/**
 * All data of a new shop server. A test can read or replace each part by its name (`/__state/<name>`). The data is the
 * same at every start, except for times, which are relative to `now`.
 */
export function createData(now: Date) {
  // Copied, because each shop server changes its data. Without the copy, all servers of a process would share
  // `products` and parts of other records.
  return structuredClone({
    settings: createSettings(),
    versions: createVersions(),
    limits: createLimits(),
    deliveryCosts: createDeliveryCosts(),

    users: createUsers(),
    accountStates: createAccountStates(),
    sessions: createSessions(),
    linkedAccounts: createLinkedAccounts(),
    codes: [] as SentCode[],
    botCheckTokens: [] as string[],
    subscribers: [] as Subscriber[],
    carts: createCarts(products),
    wishes: createWishes(products),
    subscriptions: createSubscriptions(),
    notifications: createNotifications(now),
    cards: createCards(),
    bonuses: createBonuses(now),
    bankCards: createBankCards(now),
    deliveries: createDeliveries(),
    promocodes: createPromocodes(now),
    orders: createOrders(products, now),
    refundPoints: createRefundPoints(),

    products,
    productsGroups: createProductsGroups(products),
    capsules: createCapsules(),
    properties: createProperties(),
    proposals: createProposals(),
    barcodes: createBarcodes(),
    popularQueries: createPopularQueries(),
    stock: createStock(),
    shops: createShops(),
    cities: createCities(),
    settlements: createSettlements(),
    deliveryPoints: createDeliveryPoints(),
    streets: createStreets(),

    banners: createBanners(),
    saleSets: createSaleSets(),
    outletSections: createOutletSections(),
    articles: createArticles(),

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
}

export type ShopData = ReturnType<typeof createData>;
