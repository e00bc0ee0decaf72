import { useBrandsContext } from '../../catalog-data/brands/brands.provider';
import { useCollectionsContext } from '../../catalog-data/collections/collections.provider';
import { Product } from '../../catalog-data/products/product.model';
import { useProductContext } from '../../catalog-data/products/product.provider';
import type { ProductFull } from '../../catalog-data/products/product.schema';
import { usePromotionsContext } from '../../catalog-data/promotions/promotion.provider';
import { useSeasonContext } from '../../catalog-data/seasons/season.provider';
import { useSectionsContext } from '../../catalog-data/sections/sections.provider';
import { useTagsContext } from '../../catalog-data/tags/tags.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { useSettingsContext } from '../../core/settings/settings.provider';
import { useCountriesContext } from '../dictionaries/countries.provider';
import { useTechnologyContext } from '../dictionaries/technology.provider';
import { useReviewsContext } from '../reviews/reviews.provider';
import { getCharacteristics } from './characteristics.model';
import { getPropertiesNames } from './product-properties.model';

/**
 * Returns facts about a product, such as its section, its collection and its characteristics. They come from the
 * product's record and from many stores. Call this hook inside the providers of countries, technologies and reviews. A
 * component that needs only one of these facts should read it directly from its store.
 */
export function useProductInformation(product: ProductFull | null) {
  const { i18n, language } = useLocalesContext();
  const productsTypes = useProductContext((store) => store.productsTypes);
  const productsColors = useProductContext((store) => store.productsColors);
  const productProperties = useProductContext((store) => store.productProperties);
  const productPropertiesList = useProductContext((store) => store.productPropertiesList);
  const productPropertiesId = useProductContext((store) => store.productPropertiesId);
  const tags = useTagsContext((store) => store.tags);
  const brands = useBrandsContext((store) => store.brands);
  const seasons = useSeasonContext((store) => store.seasons);
  const sections = useSectionsContext((store) => store.sections);
  const promotions = usePromotionsContext((store) => store.promotions);
  const collections = useCollectionsContext((store) => store.collections);
  const countries = useCountriesContext((store) => store.countries);
  const technologies = useTechnologyContext((store) => store.technologies);
  const reviewsList = useReviewsContext((store) => store.reviewsList);
  const reviewsProductsIds = useReviewsContext((store) => store.reviewsProductsIds);
  const freeDeliverySumm = useSettingsContext(({ settings }) => settings.freeDeliverySumm);

  const dictionaries = { productsTypes, productsColors, tags, brands, seasons, sections, promotions, collections };
  const characteristics =
    product && getCharacteristics(product, { ...dictionaries, countries, technologies }, i18n, language);

  const section = product ? sections[product.sectionId] : undefined;
  const hasFeatures = product !== null && productPropertiesId === product.id && product.brandId in brands;
  const selectedSettingsFreeDeliverySumm = Math.max(Number(freeDeliverySumm) || 0, 0);
  const price = product ? Product.getProductSalePrice(product.salePrice, product.price) : 0;

  return {
    selectedProductSection: section,
    selectedProductSectionUnique: section?.unique ?? null,
    selectedProductCollection: (product?.collectionId && collections[product.collectionId]) || null,
    exactGender: Product.getExactGender(product),
    reviewsAmount: product && reviewsProductsIds?.includes(product.id) ? (reviewsList?.length ?? 0) : 0,
    selectedProductRating: Math.round(10 * (product?.rating ?? 0)) / 10,
    selectedSettingsFreeDeliverySumm,
    isProductFreeDelivery:
      product !== null && Product.isProductAvailable(product) && price >= selectedSettingsFreeDeliverySumm,
    selectedProductDescription: product?.description ?? null,
    productFeaturesList:
      hasFeatures && productProperties
        ? getPropertiesNames(productProperties, productPropertiesList).map((name) => ({ name, description: '' }))
        : null,
    productPageCharacteristicList: characteristics?.productPageCharacteristicList ?? null,
    productFullCharacteristicList: characteristics?.productFullCharacteristicList ?? null,
  };
}
