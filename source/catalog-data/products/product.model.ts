import type { I18n } from '@lingui/core';
import type { Language } from '../../core/languages/locales.constants';
import { User } from '../../core/user/user.model';
import { GENDERS_ALL } from '../../routing/filter-params.model';
import type { Maybe } from '../maybe';
import type { Promotion } from '../promotions/promotion.schema';
import { isAccessories, isClothes, isShoes, ROOT_SECTION_ID } from '../sections/section.model';
import type { Section } from '../sections/section.schema';
import type { ManualSize } from '../sizes/sizes-grid.schema';
import { CHILD, FEMALE, MALE, maxProductOtherColors, UNISEX } from './product.constants';
import type { ProductCard } from './product.schema';

type Named = { name: string | null };
type SectionWords = Pick<Section, 'name' | 'plural'>;
type Stock = Pick<ProductCard, 'trash' | 'published' | 'totalSizesAmount'>;

type ProductName = { productTypeName: string; brandName: string; name: string };
type NameSources = {
  product: Maybe<Partial<Pick<ProductCard, 'brandId' | 'typeId' | 'sectionId' | 'name'>>>;
  productsTypes: Maybe<Record<string, Named>>;
  sections: Maybe<Record<string, Named>>;
  brands: Maybe<Record<string, Named>>;
};

const nameOf = (records: Maybe<Record<string, Named>>, id: Maybe<number>) => (id && records?.[id]?.name) || '';

function getProductName({ product, productsTypes, sections, brands }: NameSources): ProductName {
  if (!product || !brands) return { productTypeName: '', brandName: '', name: '' };
  return {
    productTypeName: nameOf(productsTypes, product.typeId) || nameOf(sections, product.sectionId),
    brandName: nameOf(brands, product.brandId),
    name: product.name ?? '',
  };
}

/** Starts with a space if `productTypeName` is empty. */
const getFullProductName = ({ productTypeName, brandName, name }: Partial<ProductName>) =>
  [productTypeName ?? '', ...[brandName, name].filter(Boolean)].join(' ');

/** The word for the kind of product, with which a gender adjective has to agree. */
const sectionDeclinatedGender = (
  section: Maybe<SectionWords>,
  productType: Maybe<Named>,
  hasType: Maybe<boolean | number>,
) => (hasType && productType?.name) || section?.plural || section?.name || '';

/** The adjective for a gender: "Жіночі" for women's "Кросівки"; empty if none fits. */
function declinatedGender(
  section: Maybe<SectionWords>,
  productType: Maybe<Named>,
  hasType: Maybe<boolean | number>,
  language: Language,
  gender: Maybe<string>,
  i18n?: I18n,
) {
  const isForAll = gender === UNISEX || gender === 'all';
  if (isForAll && i18n) return i18n._('/LuX65'); // Унiсекс
  const kind = sectionDeclinatedGender(section, productType, hasType);
  return User.getDeclinatedGender(language, kind, isForAll ? MALE : gender);
}

/** The description of one of a product's pictures. */
function getSeoDataForImage(
  { productName, apexProductId }: { productName: string; apexProductId: Maybe<number> },
  i18n: I18n,
  isTitle: boolean,
  index: number,
) {
  if (!apexProductId) return undefined;
  // фото {index} - інтернет-магазин
  if (isTitle) return `${productName} - ${apexProductId}, ${i18n._('nbqGbe', { index })} ZELVORA`;
  // купити в; фото
  return `${productName} ${apexProductId} ${i18n._('Rgomeh')} ZELVORA, ${i18n._('X3BCmS')} ${index}`;
}

function getExactGender(product: Maybe<{ sex?: string }>) {
  const sex = product?.sex;
  return sex === FEMALE || sex === CHILD ? sex : MALE;
}

const getSectionTypeGender = (product: Maybe<{ sex?: string }>) =>
  product?.sex === UNISEX ? GENDERS_ALL : getExactGender(product);

/**
 * Whether a product is shown as available. If the server sets `availability`, even a withdrawn product counts as
 * available while it is in stock, although customers can't pay for it.
 */
const isProductAvailable = ({ totalSizesAmount, published, trash, availability }: Stock & { availability?: number }) =>
  totalSizesAmount > 0 && ((published && !trash) || Boolean(availability));

const isProductPayDisabled = ({ totalSizesAmount, published, trash }: Stock) =>
  trash || !published || totalSizesAmount === 0;

const getSavingSumm = (price: Maybe<number>, salePrice: Maybe<number>) =>
  price && salePrice && price > salePrice ? price - salePrice : 0;

/** The discount in per cent, rounded down; null if it is less than 1%. */
const getSalePercent = ({ price, salePrice }: { price?: Maybe<number>; salePrice?: Maybe<number> }) =>
  (price && Math.floor((100 * getSavingSumm(price, salePrice)) / price)) || null;

/** The price to charge. */
const getProductSalePrice = (salePrice: Maybe<number>, price: number) =>
  salePrice && salePrice > 0 ? salePrice : price;

function getPriceValidUntil() {
  const end = new Date();
  end.setDate(end.getDate() + 1);
  end.setUTCHours(23, 59, 59, 0);
  return end.toISOString();
}

/**
 * Returns the promotion with the highest percentage. If some promotions have no percentage, the result also depends on
 * the sequence of the list.
 */
const getMaxPromotion = <Offer extends Pick<Promotion, 'promocodePercent'>>(promotions: Offer[]) =>
  [...promotions].sort(({ promocodePercent: first }, { promocodePercent: second }) =>
    first && second ? second - first : 0,
  )[0] ?? null;

const getLimitedOtherColorsProducts = <Item>(
  product: Maybe<Pick<ProductCard, 'otherColors'>>,
  products: Maybe<Record<string, Item>>,
): Item[] => (product?.otherColors ?? []).slice(0, maxProductOtherColors + 1).flatMap((id) => products?.[id] ?? []);

/** Rules for a product's name, price and availability. */
export const Product = {
  getProductName,
  getFullProductName,
  sectionDeclinatedGender,
  getExactGender,
  getSectionTypeGender,
  isProductAvailable,
  isProductPayDisabled,
  getSalePercent,
  getSavingSumm,
  getProductSalePrice,

  // Nobody calls these yet.
  declinatedGender,
  getSeoDataForImage,
  getPriceValidUntil,
  getMaxPromotion,
  getLimitedOtherColorsProducts,
  timeFilterLimits: null as unknown,
  setTimeFilterLimits(value: unknown) {
    Product.timeFilterLimits = value;
  },
  compareTimeFilterLimits: (value: unknown): boolean => value === Product.timeFilterLimits,
};

type Sections = Record<string, Section>;

function findTopLevelSection(sections: Sections, sectionId: number) {
  // Sections whose parents form a circle must not hang the app.
  const visited = new Set<Section>();
  let section = sections[sectionId];
  while (section && !visited.has(section)) {
    if (section.parentId === ROOT_SECTION_ID) return section;
    visited.add(section);
    section = sections[section.parentId];
  }
  return undefined;
}

/** Whether a section belongs to shoes, clothes or accessories, at any depth. For an unknown section, all are false. */
export function getProductTopLevelType({
  productSectionId,
  sections,
}: {
  productSectionId?: Maybe<number>;
  sections: Sections;
}) {
  const unique = (productSectionId && findTopLevelSection(sections, productSectionId)?.unique) || '';
  return { isShoes: isShoes(unique), isClothes: isClothes(unique), isAccessories: isAccessories(unique) };
}

/** The sizes in stock as one string: "41, 42". */
export function getProductAvailableWorldSizes(
  { sectionId, sizes }: Pick<ProductCard, 'sectionId' | 'sizes'>,
  sections: Sections,
  manualSizes: ManualSize[],
) {
  const parentId = sections[sectionId]?.parentId;
  if (!parentId) return '';
  return manualSizes
    .filter((size) => size.sectionId === parentId && (sizes[size.worldSize] ?? 0) > 0)
    .map(({ worldSize }) => worldSize)
    .join(', ');
}
