import type { ReactElement, ReactNode } from 'react';
import type { RefreshControlProps, StyleProp, ViewStyle } from 'react-native';
import type { TopProducts } from '../../catalog-data/last-viewed/last-viewed.provider';
import type { ProductCard } from '../../catalog-data/products/product.schema';
import type { SortAndFilterProps } from '../../catalog/sort/sort-and-filter.block';
import type { ListRef } from '../../components/scrolling/scroll-to-top';
import type { DisplayOption } from '../../product-cards/display-options.constants';
import type { SubscribeData } from './list-rows.model';

export type ListGoods = {
  productList: readonly number[];
  /** The products by id. Contains every id of `productList`. */
  products: Record<string, ProductCard>;
  displayOption?: DisplayOption;
  /** The list's name for the analytics. */
  list?: string;
};

/** With `routeParams` the list has the sort and filter bar. */
export type LongListProps = ListGoods &
  Partial<SortAndFilterProps> & {
    lastViewedProducts?: Record<string, ProductCard>;
    /**
     * The ids of the recently viewed products, in the sequence in which their pile shows them. Ids that
     * `lastViewedProducts` lacks are skipped.
     */
    lastViewedProductsList?: readonly number[] | null;
    /**
     * Best sellers. If they load later than the list, their pile waits until it can be added without moving a visible
     * card.
     */
    topProducts?: TopProducts;
    headerBlock?: ReactNode;
    estimatedHeaderHeight?: number;
    footerBlock?: ReactNode;
    /** Called when the end is at most four screens away, and again if that is still true after the list has grown. */
    loadingMoreProducts?: () => void;
    refreshControl?: ReactElement<RefreshControlProps>;
    /** Absent while the number of products is still loading. */
    productsCount?: number | null;
    subscribeData?: SubscribeData;
    /** Overrides the style of the scrolling content. */
    flatListStyle?: StyleProp<ViewStyle>;
    setRef?: (list: ListRef) => void;
    /** A change redraws the rows. */
    extraData?: unknown;
  };
