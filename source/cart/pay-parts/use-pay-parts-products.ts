import { useMemo } from 'react';
import { useFullProductName } from '../../catalog-data/products/use-full-product-name';
import type { PricedLine } from '../cart.schema';
import { useCartContext } from '../store/cart.provider';
import { getPayPartsProducts } from './pay-parts.model';

/** The lines of the cart that can be paid in parts. `recalculateProducts` are the rows of the server's answer. */
export function usePayPartsProducts({ recalculateProducts }: { recalculateProducts?: PricedLine[] }) {
  const cart = useCartContext((store) => store.cart);
  const cartProducts = useCartContext((store) => store.cartProducts);
  const getFullName = useFullProductName();
  return useMemo(
    () => getPayPartsProducts({ cart, cartProducts, recalculateProducts, getFullName }),
    [cart, cartProducts, recalculateProducts, getFullName],
  );
}
