import { unknownToError } from '../../core/errors/errors';
import { startLoad } from '../../core/stores/start-load';
import { getSearchResult } from './getSearchResult.method-helper';
import type { SearchStore } from './search.provider';

export default async function getSearch(
  this: SearchStore,
  filterQuery: string,
  page: number,
  startPage: number,
  productPerPage?: number,
) {
  const keep = startLoad(this, getSearch);
  try {
    const { productsByFilter } = await getSearchResult(this, filterQuery, page, startPage, productPerPage);
    return keep({ searchResult: productsByFilter }).searchResult;
  } catch (error) {
    throw unknownToError(error).addScope('SearchProvider [getSearch.method]');
  }
}
