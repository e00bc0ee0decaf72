import { unknownToError } from '../../core/errors/errors';
import { trackLatestCall } from '../../core/stores/track-latest-call';
import { getSearchResult } from './getSearchResult.method-helper';
import type { SearchStore } from './search.provider';

export default async function getSearch(
  this: SearchStore,
  filterQuery: string,
  page: number,
  startPage: number,
  productPerPage?: number,
) {
  const publishIfLatest = trackLatestCall(this, getSearch);
  try {
    const { productsByFilter } = await getSearchResult(this, filterQuery, page, startPage, productPerPage);
    return publishIfLatest({ searchResult: productsByFilter }).searchResult;
  } catch (error) {
    throw unknownToError(error).addScope('SearchProvider [getSearch.method]');
  }
}
