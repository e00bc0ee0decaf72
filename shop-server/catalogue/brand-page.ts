import type { BrandPage } from '../../source/catalog-data/brands/brand-page.schema';
import type { Brand } from '../../source/catalog-data/brands/brand.schema';
import type { ShopData } from '../seed';
import { text, type Kept } from '../texts';
import { getPromotionId } from './facets';
import { getPaidPrice, isListed } from './product';

const PRODUCTS_COUNT = 6;

/** The content of a brand's page on the website: its audiences, its technologies and its newest products. */
export function describeBrand(data: ShopData, brand: Brand): Kept<BrandPage> {
  const { id, unique, name, gender, image, imageOriginal, onlyZelvora } = brand;
  const audiences = (['male', 'female', 'child'] as const).filter((audience) => gender[audience]);
  const technologies = data.technologies.filter(({ brandId }) => brandId === id);
  const newest = data.products
    .filter((product) => product.brandId === id && isListed(product))
    .toSorted((first, second) => second.createDate - first.createDate);
  const pick = (audience: string) => newest.filter(({ sex }) => sex === audience).slice(0, PRODUCTS_COUNT);

  return {
    brand: {
      id,
      unique,
      name,
      image,
      imageOriginal,
      onlyZelvora,
      sex: audiences,
      description: text(`${name}: спорт без зайвого.`, `${name}: спорт без лишнего.`),
      transliterations: unique,
      metatitle: name,
      metadescr: null,
      metakeys: null,
      goal: '',
      genderInfo: Object.fromEntries(
        audiences.map((audience) => [
          audience,
          {
            image: imageOriginal,
            promoBlock: { image: imageOriginal, productId: pick(audience)[0]?.id ?? null, youtubeLink: '' },
            seasonProducts: pick(audience).map((product) => product.id),
          },
        ]),
      ),
      history: { image: null, metadescr: null, metatitle: null, textHtml: null },
      historyData: { image: '', metadescr: '', metatitle: '' },
      technology: { image: '', metadescr: '', metatitle: '', ids: technologies.map((technology) => technology.id) },
    },
    technologies: Object.fromEntries(technologies.map((technology) => [technology.id, { ...technology, image: null }])),
    products: Object.fromEntries(
      audiences.map((audience) => [
        audience,
        pick(audience).map((product) => ({
          id: product.id,
          unique: product.unique,
          name: product.name,
          articul: product.articul,
          brandId: id,
          brandUnique: unique,
          collectionId: product.collectionId,
          description: product.description,
          image: product.images[0] ?? '',
          promotions: product.promotions.map(getPromotionId),
          price: product.price,
          salePrice: getPaidPrice(product),
          seasonId: product.seasonId,
          sectionId: product.sectionId,
          typeId: product.typeId,
        })),
      ]),
    ),
  };
}
