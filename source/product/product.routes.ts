import type { ProductCard, ProductFull } from '../catalog-data/products/product.schema';
import type { Routes } from '../routing/route.types';
import type { DisplayOption } from '../product-cards/display-options.constants';
import type { SizeOption } from './sizes/size-option.types';

export type ProductParams = {
  unique: string;
  /** Shown at once, while the page loads. */
  product?: ProductCard | ProductFull;
  /** Where the customer tapped the product's card to open the page, such as in the catalogue. */
  displayOption?: DisplayOption;
  otherColorList?: number[];
  /** An index among the pictures only. Without it, the page opens on the 360° view, if there is one. */
  initialSwiperSlide?: number;
  isModal?: boolean;
  favoriteSize?: string;
  /** Identifies the partner whose link opened the page. The cart stores this marker. */
  pdt?: string;
  /** The analytics name of the list that the customer came from. */
  list?: string;
};

type ProductRouteParams = {
  product: ProductParams;
  productModal: ProductParams;
  productInfoModal: undefined;
  compositionAndCareModal: undefined;
  productSizesGrid: {
    sizesOptions: Pick<SizeOption, 'label' | 'value'>[];
    isShoes?: boolean;
    title: string;
    productSex: string;
    productSectionId: number;
  };
};

declare module '../routing/route.types' {
  interface RouteParams extends ProductRouteParams {}
}

const loadProductScreen = () => import('./page/product.screen').then((file) => file.ProductScreenWrap);

const isSame = (open: ProductParams, next: ProductParams) => open.unique === next.unique;

export const productRoutes: Routes<ProductRouteParams> = {
  product: { presentation: 'product', screen: loadProductScreen, isSame },
  productModal: { presentation: 'modal', screen: loadProductScreen, isSame },
  productInfoModal: {
    presentation: 'modal',
    screen: () => import('./information/product-info.screen').then((file) => file.ProductInfoModalScreen),
  },
  compositionAndCareModal: {
    presentation: 'modal',
    screen: () => import('./benefits/composition-and-care.screen').then((file) => file.CompositionAndCareModalScreen),
  },
  productSizesGrid: {
    presentation: 'sheet',
    screen: () => import('./sizes/product-sizes-grid.modal').then((file) => file.ProductSizesGridModal),
  },
};
