import { unknownToError } from '../../core/errors/errors';
import { trackLatestCall } from '../../core/stores/track-latest-call';
import { getFilterErrorMessages } from './filter-error-messages';
import { generateFilterParams, PRODUCTS_PER_PAGE, splitProductsPerPage } from './filter-pages.model';
import type { FilterStore } from './filter.provider';
import { filterShema } from './filter.schema';

export default async function getFilterLimits(
  this: FilterStore,
  queryText: string,
  page: number,
  startPage: number,
  productPerPage = PRODUCTS_PER_PAGE,
  signal?: AbortSignal,
) {
  const { api, handleErrorWithMessages, recall } = this.context;
  const publishIfLatest = trackLatestCall(this, getFilterLimits);
  try {
    const { productsByFilter: held, selectionKey: heldKey } = this.getState();
    const selectionKey = `${productPerPage} ${queryText}`;
    const heldPages = selectionKey === heldKey ? held?.pages : undefined;
    const isStartPageHeld = Boolean(heldPages?.[startPage]);
    const { url, isNewSection, pagesStructure } = generateFilterParams(
      isStartPageHeld,
      queryText,
      page,
      startPage,
      productPerPage,
    );

    const {
      data: { products, ...reply },
    } = await api(url, { signal }, filterShema);
    const loadedPages = splitProductsPerPage({ pagesStructure, products: products.map(recall), productPerPage });
    const pages = isStartPageHeld && !isNewSection ? { ...heldPages, ...loadedPages } : loadedPages;
    const { productsByFilter } = publishIfLatest({ productsByFilter: { ...reply, pages, url }, selectionKey });
    return { productsByFilter };
  } catch (error) {
    return handleErrorWithMessages(
      unknownToError(error).setScope('FilterProvider [getFilterLimits.method]'),
      (i18n) => ({
        ...getFilterErrorMessages(i18n),
        40401: i18n._('nIMClb'), // Значення параметра фільтра особливостей некоректне
      }),
    );
  }
}
