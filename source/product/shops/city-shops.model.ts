import type { City } from '../../catalog-data/cities/city.schema';
import type { Maybe } from '../../catalog-data/maybe';
import type { Shop } from '../../catalog-data/shops/shop.schema';

export const isValidShop = (shop: Maybe<Pick<Shop, 'cityId'>>, cityId: number) =>
  Boolean(shop?.cityId) && shop?.cityId === cityId;

export const isShopNotClosed = ({ tmpClosed }: Pick<Shop, 'tmpClosed'>) => tmpClosed === 0;

/** The open shops of a city, sorted by id. */
export const filterShopsByCity = (shops: Maybe<Record<string, Shop>>, cityId: Maybe<number>): Shop[] =>
  cityId
    ? Object.values(shops ?? {})
        .filter((shop) => isValidShop(shop, cityId) && isShopNotClosed(shop))
        .sort((first, second) => first.id - second.id)
    : [];

const collator = new Intl.Collator('uk-UA', { sensitivity: 'base' });

/** A copy of the cities' keys, sorted by the names of the cities. */
export const sortCitiesAlphabetically = (cities: Record<string, City>, keys: readonly string[]) =>
  [...keys].sort((first, second) => collator.compare(cities[first]?.name ?? '', cities[second]?.name ?? ''));
