import type { ProductCard } from '../catalog-data/products/product.schema';
import type { CartItem } from '../core/user/user.schema';
import type { Routes } from '../routing/route.types';
import type { SalesRows } from './prices/use-price-details-sales';

type CartRouteParams = {
  basket:
    | {
        /** A personal code to choose in the promocode sheet. */
        selectedPromocode?: string;
        /** The lines of a shared cart as they are in the link: not checked, and with all values as strings. */
        productsForAdd?: unknown;
        marker?: string;
      }
    | undefined;
  shareCartScreen: { cart: CartItem[] };
  modalAddToCartScreen: { unique: string };
  salesDetailsModal: {
    oldPrice: { title: string; amount: number };
    totalPrice: { amount: number };
    sales: SalesRows;
    product: ProductCard;
  };
};

declare module '../routing/route.types' {
  interface RouteParams extends CartRouteParams {}
}

export const cartRoutes: Routes<CartRouteParams> = {
  basket: { tab: 'cartTab', screen: () => import('./screen/cart.screen').then((file) => file.CartScreen) },
  shareCartScreen: {
    presentation: 'modal',
    screen: () => import('./share/share-cart.screen').then((file) => file.ShareCartScreen),
  },
  modalAddToCartScreen: {
    presentation: 'sheet',
    screen: () => import('./proposals/modal-add-to-cart.screen').then((file) => file.ModalAddToCartScreen),
  },
  salesDetailsModal: {
    presentation: 'sheet',
    screen: () => import('./summary/sales-details.modal').then((file) => file.SalesDetailsModal),
  },
};
