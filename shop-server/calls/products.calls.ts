import {
  barcodeProductSchema,
  getProductsByIdsResponseSchema,
  productCapsuleSchema,
  productFullSchema,
  productPromotionsDiscountSchema,
  productPropertiesRecSchema,
  productsGroupsSchema,
  productsSchema,
  stockInCitiesRecSchema,
} from '../../source/catalog-data/products/product.schema';
import { Refusal, route, type Call } from '../call';
import { getOffers } from '../catalogue/offers';
import { isListed, toCard } from '../catalogue/product';
import { findSimilar } from '../catalogue/similar';
import { getStockByCity } from '../catalogue/stock';

function findBySlug({ shop, params: { unique } }: Call, code = 4041) {
  const product = shop.data.products.find((product) => product.unique === unique);
  if (!product) throw new Refusal(code);
  return product;
}

function findById({ shop, params }: Call) {
  const product = shop.data.products.find(({ id }) => String(id) === params.productId);
  if (!product) throw new Refusal(404);
  return product;
}

function readBarcode({ shop: { data }, params }: Call) {
  const known = data.barcodes.find(({ barcode }) => barcode === params.barcodeValue);
  if (!known) throw new Refusal(4041);
  const product = data.products.find(({ unique }) => unique === known.product);
  if (!product || product.sizesGridId === null) throw new Refusal(500);
  const sizeAmount = product.sizes[known.size] ?? 0;
  if (sizeAmount === 0) throw new Refusal(4001);

  const { articul, unique, sizesGridId } = product;
  const internationalSize = Number(known.size) || known.size;
  return { articul, unique, sizesGridId, size: known.size, internationalSize, sizeAmount };
}

export const productsRoutes = [
  route('GET /products-service/', getProductsByIdsResponseSchema, (call) => {
    const ids = new Set(call.list('ids'));
    const products = call.shop.data.products.filter(({ id }) => ids.has(String(id)));
    return { products: Object.fromEntries(products.map((product) => [product.id, toCard(product)])) };
  }),
  route('GET /products-service/:unique/', productFullSchema, (call) => findBySlug(call)),
  route('GET /products-service/:unique/promotions/', productPromotionsDiscountSchema, (call) =>
    getOffers(findBySlug(call), call.shop.data.promotions),
  ),
  route('GET /products-service/:unique/collection/', productsSchema, (call) => {
    const { collectionId } = findBySlug(call, 404);
    if (collectionId === null) return [];
    return call.shop.data.products
      .filter((other) => other.collectionId === collectionId && isListed(other))
      .map(toCard);
  }),
  route('GET /products-service/:productId/otherColors/', productsSchema, (call) => {
    const { id, otherColors } = findById(call);
    return call.shop.data.products
      .filter((other) => other.id === id || (otherColors.includes(other.id) && isListed(other)))
      .map(toCard);
  }),
  route('GET /products-service/:productId/similars/', productsSchema, (call) =>
    findSimilar(call.shop.data, findById(call))
      .slice(0, call.number('limit', 10, 400))
      .map(toCard),
  ),
  route('GET /products-service/:productId/rests/', stockInCitiesRecSchema, (call) => {
    const byCity = getStockByCity(call.shop.data, findById(call));
    const slug = call.text('city');
    if (!slug) return byCity;
    const city = call.shop.data.cities.find(({ linkUnique }) => linkUnique === slug);
    const stock = city && byCity[city.id];
    return stock ? { [city.id]: stock } : {};
  }),
  route('GET /products-service/barcode/:barcodeValue/', barcodeProductSchema, readBarcode),
  route('GET /products/:productId/properties/', productPropertiesRecSchema, (call) => {
    const { unique, sectionId } = findById(call);
    const { properties } = call.shop.data;
    return properties[unique] ?? properties[sectionId] ?? [];
  }),
  route('GET /products-capsules/:uniq/', productCapsuleSchema, ({ shop: { data }, params }) => {
    const capsule = data.capsules.find(({ unique }) => unique === params.uniq);
    if (!capsule) throw new Refusal(404);
    const { id, nameCapsule, products } = capsule;
    return { id, nameCapsule, productsInCapsule: data.products.filter(({ unique }) => products.includes(unique)) };
  }),
  route('GET /productsGroups/', productsGroupsSchema, ({ shop: { data } }) => {
    const ids = new Set(data.productsGroups.flatMap(({ productsList }) => productsList));
    return {
      productsGroups: data.productsGroups,
      products: data.products.filter(({ id }) => ids.has(id)).map(toCard),
    };
  }),
];
