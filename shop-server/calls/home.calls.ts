import { bannersSchema, outletSchema, saleSetsSchema } from '../../source/index/home.schema';
import { staticSchema } from '../../source/settings/support/static.schema';
import { Refusal, route, type Call } from '../call';
import { createFacets, getSizesInStock } from '../catalogue/facets';
import { isListed } from '../catalogue/product';

function checkPlatform(call: Call, code: number) {
  if (call.text('location') !== 'mobile') throw new Refusal(code);
}

/**
 * The sections that have outlet products for an audience, with the sizes in stock. Numeric sizes are returned as
 * numbers.
 */
function listOutlet({ shop: { data } }: Call, audience: string) {
  const { genders, sections } = createFacets(data);
  const goods = data.products.filter(
    (product) => isListed(product) && product.outlet && genders.keysOf(product).includes(audience),
  );
  return data.outletSections.flatMap((row) => {
    const sizes = goods.filter((product) => sections.keysOf(product).includes(row.sectionId)).flatMap(getSizesInStock);
    return sizes.length > 0 ? [{ ...row, sizes: [...new Set(sizes)].map((size) => Number(size) || size) }] : [];
  });
}

export const homeRoutes = [
  route('GET /banners/', bannersSchema, (call) => {
    checkPlatform(call, 400);
    return call.shop.data.banners;
  }),
  route('GET /catalogFilters/', saleSetsSchema, (call) => {
    checkPlatform(call, 4001);
    const page = call.text('showOn');
    if (page !== 'indexPage' && page !== 'promoPage') throw new Refusal(4002);
    return call.shop.data.saleSets.filter(({ showOn }) => showOn[page] === 1);
  }),
  route('GET /outlet-service/', outletSchema, (call) => ({
    male: listOutlet(call, 'male'),
    female: listOutlet(call, 'female'),
    child: listOutlet(call, 'child'),
  })),
  route('GET /articles/:unique/', staticSchema, ({ shop, params }) => {
    const article = shop.data.articles.find(({ unique }) => unique === params.unique);
    if (!article) throw new Refusal(4041);
    return article;
  }),
];
