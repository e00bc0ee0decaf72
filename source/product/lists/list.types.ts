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
  /** Holds every id of `productList`. */
  products: Record<string, ProductCard>;
  displayOption?: DisplayOption;
  /** The list's name for the analytics. */
  list?: string;
};

/** With `routeParams` the list has the sort and filter bar. */
export type LongListProps = ListGoods &
  Partial<SortAndFilterProps> & {
    lastViewedProducts?: Record<string, ProductCard>;
    /** The pile's order; ids that `lastViewedProducts` lacks are passed over. */
    lastViewedProductsList?: readonly number[] | null;
    /** Best sellers. If they come later than the goods, they wait until their pile moves no card in sight. */
    topProducts?: TopProducts;
    headerBlock?: ReactNode;
    estimatedHeaderHeight?: number;
    footerBlock?: ReactNode;
    /** Called when the end is four screens away or nearer, and again when the list has grown and it still is. */
    loadingMoreProducts?: () => void;
    refreshControl?: ReactElement<RefreshControlProps>;
    /** Absent while the goods are being counted. */
    productsCount?: number | null;
    subscribeData?: SubscribeData;
    /** Laid over the style of the content that scrolls. */
    flatListStyle?: StyleProp<ViewStyle>;
    setRef?: (list: ListRef) => void;
    /** A change redraws the rows. */
    extraData?: unknown;
  };
