import type { ComponentType, PropsWithChildren } from 'react';
import { UserProvider } from '../account-data/user.provider';
import { CartOrderProvider } from '../cart/prices/cart-order.provider';
import { CartProvider } from '../cart/store/cart.provider';
import { BrandsProvider } from '../catalog-data/brands/brands.provider';
import { CitiesProvider } from '../catalog-data/cities/cities.provider';
import { CollectionsProvider } from '../catalog-data/collections/collections.provider';
import { FavoritesProvider } from '../catalog-data/favorites/favorites.provider';
import { FeaturesActivityProvider } from '../catalog-data/features-activity/features-activity.provider';
import { FilterProvider } from '../catalog-data/filter/filter.provider';
import { LastViewedProductsProvider } from '../catalog-data/last-viewed/last-viewed.provider';
import { MaterialsProvider } from '../catalog-data/materials/materials.provider';
import { ProductProvider } from '../catalog-data/products/product.provider';
import { PromotionsProvider } from '../catalog-data/promotions/promotion.provider';
import { ReferenceProvider } from '../catalog-data/reference/reference.provider';
import { SeasonProvider } from '../catalog-data/seasons/season.provider';
import { SectionsProvider } from '../catalog-data/sections/sections.provider';
import { ShopsProvider } from '../catalog-data/shops/shops.provider';
import { SizesGridProvider } from '../catalog-data/sizes/sizes-grid.provider';
import { TagsProvider } from '../catalog-data/tags/tags.provider';
import { DeliveryProvider } from '../checkout/directory/delivery.provider';
import { SettingsProvider } from '../core/settings/settings.provider';
import { NotificationProvider } from '../notification/notification.provider';
import { SearchProvider } from '../search/store/search.provider';
import { SectionsFavoriteProvider } from '../settings/subscriptions/sections-favorite.provider';

/** Outermost first: a store can use those before it. Each lives as long as the app. */
const providers: ComponentType<PropsWithChildren>[] = [
  UserProvider, // favourites, cart and notifications belong to the customer
  CitiesProvider,
  SettingsProvider,
  BrandsProvider, // every product list refers to brands and sections by their ids
  SectionsProvider,
  DeliveryProvider,
  LastViewedProductsProvider,
  FavoritesProvider,
  ProductProvider,
  SizesGridProvider,
  MaterialsProvider,
  SeasonProvider,
  TagsProvider,
  PromotionsProvider,
  CollectionsProvider,
  FilterProvider, // after the dictionaries with the values of a filter
  CartProvider,
  SearchProvider,
  SectionsFavoriteProvider,
  NotificationProvider,
  FeaturesActivityProvider,
  ReferenceProvider, // loads the data of the stores before it
  ShopsProvider,
  CartOrderProvider, // the totals of the cart, of checkout and of the order that was just placed
];

export function StoreTree({ children }: PropsWithChildren) {
  return providers.reduceRight((inner, Provider) => <Provider>{inner}</Provider>, children);
}
