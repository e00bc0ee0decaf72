import { brandResponseSchema } from '../../source/catalog-data/brands/brand-page.schema';
import { brandsSchema } from '../../source/catalog-data/brands/brand.schema';
import { citiesSchema } from '../../source/catalog-data/cities/city.schema';
import { collectionsSchema } from '../../source/catalog-data/collections/collection.schema';
import { materialsSchema } from '../../source/catalog-data/materials/material.schema';
import {
  productsColorsResponseSchema,
  productsTypesSchema,
} from '../../source/catalog-data/products/product-dictionaries.schema';
import { promotionSchema, promotionsSchema } from '../../source/catalog-data/promotions/promotion.schema';
import { seasonResponseSchema, seasonsSchema } from '../../source/catalog-data/seasons/season.schema';
import { sectionsShema } from '../../source/catalog-data/sections/section.schema';
import { manualSizesSchema, sizesGridSchema } from '../../source/catalog-data/sizes/sizes-grid.schema';
import { tagsSchema } from '../../source/catalog-data/tags/tag.schema';
import { countriesSchema, technologiesSchema } from '../../source/product/dictionaries/dictionaries.schema';
import { Refusal, route } from '../call';
import { describeBrand } from '../catalogue/brand-page';
import { isSlug } from '../catalogue/product';
import { good, poster } from '../seed/poster';

export const dictionariesRoutes = [
  route('GET /sections-service/', sectionsShema, ({ shop }) => shop.data.sections),
  route('GET /productsTypes/', productsTypesSchema, ({ shop }) => shop.data.productTypes),
  route('GET /products-service/colors/', productsColorsResponseSchema, ({ shop }) => ({ colors: shop.data.colors })),
  route('GET /seasons-service/', seasonsSchema, ({ shop }) => shop.data.seasons),
  route('GET /tags-service/', tagsSchema, ({ shop }) => shop.data.tags),
  route('GET /materials-service/', materialsSchema, ({ shop }) => shop.data.materials),
  route('GET /brands-service/', brandsSchema, ({ shop }) => shop.data.brands),
  route('GET /collections-service/', collectionsSchema, ({ shop }) => shop.data.collections),
  route('GET /countries-service/', countriesSchema, ({ shop }) => shop.data.countries),
  route('GET /technologies-service/', technologiesSchema, ({ shop }) => shop.data.technologies),
  route('GET /cities-service/', citiesSchema, ({ shop }) => shop.data.cities),

  route('GET /seasons/:seasonUnique/', seasonResponseSchema, ({ shop, params: { seasonUnique = '' } }) => {
    if (!isSlug(seasonUnique)) throw new Refusal(400);
    const found = shop.data.seasons.find(({ unique }) => unique === seasonUnique);
    if (!found) throw new Refusal(404);
    const { id, unique, name, key, position, trash } = found;
    const show = (model: number) => ({ image: poster('promotion', good('kurtky', 'blue', 'murvento', model)) });
    const genderInfo = { male: show(0), female: show(1), child: show(2) };
    return { season: { id, unique, name, key, position, trash, genderInfo } };
  }),
  route('GET /brands-service/:brandUnique/', brandResponseSchema, ({ shop, params: { brandUnique = '' } }) => {
    if (!isSlug(brandUnique)) throw new Refusal(4001);
    const brand = shop.data.brands.find(({ unique }) => unique === brandUnique);
    if (!brand) throw new Refusal(4041);
    return describeBrand(shop.data, brand);
  }),

  route('GET /promotions-service/active/', promotionsSchema, ({ shop }) => shop.data.promotions),
  route('GET /promotions/:promotionUnique/', promotionSchema, ({ shop, params: { promotionUnique = '' } }) => {
    if (!isSlug(promotionUnique)) throw new Refusal(400);
    const promotion = shop.data.promotions.find(({ unique }) => unique === promotionUnique);
    if (!promotion) throw new Refusal(404);
    return promotion;
  }),

  route('GET /sizesGridsManuals/', manualSizesSchema, ({ shop }) => shop.data.manualSizes),
  route('GET /sizesGrids/:sizesGridId/', sizesGridSchema, ({ shop, params }) => {
    const grid = shop.data.sizesGrids.find(({ id }) => String(id) === params.sizesGridId);
    if (!grid) throw new Refusal(404);
    return grid;
  }),
];
