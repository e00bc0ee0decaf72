import { z } from 'zod';
import { productSectionsProposesSchema, productsSchema } from '../../source/catalog-data/products/product.schema';
import {
  autocompleteSchema,
  popularQueriesClientSchema,
  popularQueryManageSchema,
  searchBrandsSchema,
  searchCategoriesSchema,
} from '../../source/search/store/search.schema';
import { Refusal, route, type Call } from '../call';
import { sortProducts } from '../catalogue/order';
import { isListed, toCard } from '../catalogue/product';
import { completeSearch, createSearch, findByName, readSearchWords } from '../catalogue/search';
import { findSimilar, propose } from '../catalogue/similar';
import { BothLanguages } from '../texts';

const TIPS_COUNT = 10;
const SIMILAR_COUNT = 12;

function readWords(call: Call) {
  const words = readSearchWords(call.text('value'));
  if (words.length === 0) throw new Refusal(40001);
  return words;
}

const findProduct = ({ shop }: Call, slug: string) => shop.data.products.find(({ unique }) => unique === slug);

/** The stored popular queries. Refuses everybody who may not change them. */
function manageQueries({ shop, customer }: Call) {
  if (customer.role !== 'admin' && customer.role !== 'developer') throw new Refusal(403);
  return shop.data.popularQueries;
}

function findQuery(call: Call, id: string | undefined) {
  const queries = manageQueries(call);
  const index = queries.findIndex((query) => String(query.id) === id);
  if (index < 0) throw new Refusal(4004);
  return { queries, index };
}

const newQuerySchema = popularQueryManageSchema.partial({ id: true, position: true });
const positionsSchema = z.object({ queriesPositions: z.array(z.number()) });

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
    findByName(call.shop.data.brands, readWords(call)).map(({ id, name, unique, image }) => ({
      id,
      name,
      unique,
      image,
    })),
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
  route('GET /popular-search-queries-service/manage/', z.array(popularQueryManageSchema), (call) =>
    manageQueries(call).map((query) => ({ ...query, name: new BothLanguages(query.name) })),
  ),
  route('POST /popular-search-queries-service/', null, (call) => {
    const queries = manageQueries(call);
    const query = call.body(newQuerySchema, 4001);
    const id = Math.max(0, ...queries.map((known) => known.id)) + 1;
    queries.push({ position: queries.length + 1, ...query, id });
  }),
  route('PUT /popular-search-queries-service/positions/', null, (call) => {
    const { queriesPositions } = call.body(positionsSchema, 4001);
    for (const query of manageQueries(call)) query.position = queriesPositions.indexOf(query.id) + 1;
  }),
  route('PUT /popular-search-queries-service/:popularQueryId/', null, (call) => {
    const { queries, index } = findQuery(call, call.params.popularQueryId);
    queries[index] = { ...queries[index]!, ...call.body(newQuerySchema, 4001), id: queries[index]!.id };
  }),
  route('DELETE /popular-search-queries-service/:removeId/', null, (call) => {
    const { queries, index } = findQuery(call, call.params.removeId);
    queries.splice(index, 1);
  }),
];
