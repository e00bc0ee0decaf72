import { unknownToError } from '../../core/errors/errors';
import { startLoad } from '../../core/stores/start-load';
import { getFilterMessages } from './filter-messages';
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
  const keep = startLoad(this, getFilterLimits);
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
    const { productsByFilter } = keep({ productsByFilter: { ...reply, pages, url }, selectionKey });
    return { productsByFilter };
  } catch (error) {
    return handleErrorWithMessages(
      unknownToError(error).setScope('FilterProvider [getFilterLimits.method]'),
      (i18n) => ({
        ...getFilterMessages(i18n),
        40401: i18n._('nIMClb'), // Значення параметра фільтра особливостей некоректне
      }),
    );
  }
}
