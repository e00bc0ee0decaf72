import { productSectionsProposesSchema, productsSchema } from '../../source/catalog-data/product.schema';
import {
  autocompleteSchema,
  popularQueriesClientSchema,
  searchBrandsSchema,
  searchCategoriesSchema,
} from '../../source/search/search.schema';
import { Refusal, route, type Call } from '../call';
import { sortProducts } from '../catalogue/order';
import { isListed, toCard } from '../catalogue/product';
import { completeSearch, createSearch, findByName, readSearchWords } from '../catalogue/search';
import { findSimilar, propose } from '../catalogue/similar';

const TIPS_COUNT = 10;
const SIMILAR_COUNT = 12;

function readWords(call: Call) {
  const words = readSearchWords(call.text('value'));
  if (words.length === 0) throw new Refusal(40001);
  return words;
}

const findProduct = ({ shop }: Call, slug: string) => shop.data.products.find(({ unique }) => unique === slug);

export const searchRoutes = [
  route('GET /search-service/autocomplete/', autocompleteSchema, (call) => {
    const { data } = call.shop;
    const words = readWords(call);
    const found = data.products.filter(isListed).filter(createSearch(data, words));
    return completeSearch(data, sortProducts(found, 'popular'), words, call.language).slice(0, TIPS_COUNT);
  }),
  route('GET /search-service/sections/', searchCategoriesSchema, (call) =>
    findByName(call.shop.data.sections, readWords(call)).map(({ id, name, unique }) => ({ id, name, unique })),
  ),
  route('GET /search-service/brands/', searchBrandsSchema, (call) =>
    findByName(call.shop.data.brands, readWords(call)).map(({ id, name, unique, image }) => ({ id, name, unique, image })),
  ),
  route('GET /search-service/similars/', productsSchema, (call) => {
    const product = findProduct(call, call.text('value'));
    return product ? findSimilar(call.shop.data, product).slice(0, SIMILAR_COUNT).map(toCard) : [];
  }),
  route('GET /search-service/proposes/', productSectionsProposesSchema, (call) => {
    const slug = call.text('value');
    if (!slug) throw new Refusal(4001);
    const product = findProduct(call, slug);
    if (!product) throw new Refusal(4041);
    return propose(call.shop.data, product, call.list('ids')).map((row) => ({
      ...row,
      products: row.products.map(toCard),
    }));
  }),

  route('GET /popular-search-queries-service/', popularQueriesClientSchema, ({ shop }) =>
    shop.data.popularQueries
      .toSorted((first, second) => first.position - second.position)
      .map(({ id, link, name, unique }) => ({ id, link, name, unique })),
  ),
];
